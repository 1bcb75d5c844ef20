import { completeSignIn } from '../accounts'
import { Whole } from '../endpoint'
import type { Endpoints } from '../endpoint'

/** A page of the service's web sites, which the client opens in the system's browser. */
function webPage(title: string, body: string): Whole<string> {
  return new Whole(`<!doctype html><html lang="zh-CN"><meta charset="utf-8"><title>${title} - Marlitovex</title>
<style>body{font:16px/1.8 sans-serif;max-width:40em;margin:20vh auto;text-align:center}button{font:inherit;padding:8px 32px}</style>
<h1>${title}</h1>${body}`)
}

/** A phone that opens the client's pages is sent here, and needs a way back. */
const mobilePage = () => webPage('手机版', '<p>这里是手机网站的页面，由本机的演示服务提供。</p><p>要在手机上使用电脑版，请在它的地址后加上 ?browsemode=pc。</p>')

export const web: Endpoints = {
  '/mobile-site': mobilePage,
  '/mobile-site/*': mobilePage,
  '/news-site/*': () => webPage('资讯站', '<p>这里是资讯网站的页面，由本机的演示服务提供。</p>'),
  '/auth/login/callback': (params, { method }) => {
    params.choice('type', ['googleLogin', 'appleLogin'])
    const webToken = params.required('web_token')
    if (method !== 'POST') return webPage('登录', '<form method="post"><p>用演示账号登录客户端？</p><button>同意并登录</button></form>')
    completeSignIn(webToken)
    return webPage('登录成功', '<p>请回到客户端。</p>')
  },
}
