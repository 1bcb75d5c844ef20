/*
 * Checks the choice of icons: the order of the icon list decides, not the order within the name,
 * so 商务 wins over 邮箱 in the first entry.
 */
import { expect, test } from 'vitest'
import { shownContacts } from './contacts'

test('the first known word of a name gives the icon, and official channels are left out', () => {
  const entries = ['邮箱（商务）', '官方微信', '客服邮箱', '电话', undefined].map(name => ({ name, value: '', code: '', qrcode: '' }))
  expect(shownContacts(entries).map(({ name, icon }) => [name, icon])).toEqual([
    ['邮箱（商务）', 'ic_contact_business'], ['客服邮箱', 'ic_contact_mail'], ['电话', undefined], [undefined, undefined],
  ])
})
