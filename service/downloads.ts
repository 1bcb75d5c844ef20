// What projects and exchanges fetch from the static server: the service's logos and the listing form.
import logo1 from './logos/1.png?inline'
import logo2 from './logos/2.png?inline'
import logo3 from './logos/3.png?inline'
import logo4 from './logos/4.png?inline'
import logo5 from './logos/5.png?inline'
import logo6 from './logos/6.png?inline'
import { spreadsheet, SPREADSHEET_TYPE } from './spreadsheet'

interface Download { type: string, content: Buffer }

const questions = {
  cn: ['交易所名称', '官网地址', '注册国家或地区', '上线时间', '交易类型（现货、期货、OTC）', '行情API文档地址', '手续费说明', '交易所简介', '联系人', '联系邮箱'],
  en: [
    'Name of the exchange', 'Website', 'Country or region of registration', 'Launch date', 'Markets (spot, futures, OTC)',
    'Market data API documentation', 'Fees', 'Description', 'Contact person', 'Contact email',
  ],
}

/**
 * An inlined image is a data URL whose base64 text starts after the first comma; the part before
 * it must be cut off or it would be decoded as picture bytes.
 */
const picture = (address: string): Download => ({ type: 'image/png', content: Buffer.from(address.slice(address.indexOf(',') + 1), 'base64') })

/**
 * Each question makes a row with a single cell, which leaves the second column of the heading free
 * for the answer.
 */
function form(name: string, head: string[], asked: string[]): Download {
  return { type: SPREADSHEET_TYPE, content: spreadsheet(name, [head, ...asked.map(question => [question])]) }
}

/**
 * The values are functions, so a picture is decoded or a form built only when its path is asked
 * for, and anew each time. Logos are numbered from 1: the first import is served as
 * `ZVK-LOGO-01.png`.
 */
const files = new Map<string, () => Download>([
  ...[logo1, logo2, logo3, logo4, logo5, logo6].map((logo, place) => [`website/static/logo/ZVK-LOGO-0${place + 1}.png`, () => picture(logo)] as const),
  ['images/exchange/exchangelisting_cn.xlsx', () => form('申请收录表格', ['项目', '请填写'], questions.cn)],
  ['images/exchange/exchangelisting_en.xlsx', () => form('Listing Request Form', ['Item', 'Your answer'], questions.en)],
])

/** The file at a path under `static/`, or nothing. */
export const download = (path: string) => files.get(path)?.()
