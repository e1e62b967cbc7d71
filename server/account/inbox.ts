/*
 * Shows the stored text messages as a web page and gives those of one phone to a control. Each
 * request renders the whole page anew; the script in it fetches the same address and swaps only
 * the content of the element with the id list, so the markup and the script must agree on that id.
 */
import type { Control } from '../core/control'
import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import { type TextMessage, textMessages } from './texts'

const STYLE = `
main{max-width:460px}
h1{margin:8px 0 4px}
#list{display:grid;gap:12px;margin-top:20px}
article{padding:14px 16px;background:#fff;border-radius:12px;box-shadow:0 1px 4px #1f2a370a}
header{display:flex;justify-content:space-between;font-size:13px;color:#808080}
header b{color:#27292b;font-size:15px}
article p{margin:6px 0 0;font-size:14px;color:#37424d}
mark{padding:1px 6px;border-radius:6px;background:#2e6dff14;color:#2e6dff;font-weight:600;letter-spacing:1px}
`

/** Brings new messages without a reload, so that a selected text stays selected. */
const SCRIPT = `
setInterval(async () => {
  const list = document.getElementById('list')
  const page = new DOMParser().parseFromString(await (await fetch(location.href)).text(), 'text/html')
  const fresh = page.getElementById('list').innerHTML
  if (list.innerHTML !== fresh) list.innerHTML = fresh
}, 1500)
`

const clock = (time: number) => new Date(time).toLocaleTimeString('zh-CN', { hour12: false })

const article = ({ phone, text, code, time }: TextMessage) => {
  // Escaping comes first, since afterwards it would turn the mark into visible text. The six
  // digits that sendCaptcha draws are not altered by it, so the code is still found; only its
  // first occurrence is marked.
  const body = code ? escapeHtml(text).replace(code, `<mark>${code}</mark>`) : escapeHtml(text)
  return `<article><header><b>${phone}</b><time>${clock(time)}</time></header><p>${body}</p></article>`
}

/** The text messages of all phones, for people who try the client: `/inbox`. */
export const inboxPage: Page = {
  path: '/inbox',
  isPrivate: true,
  handle({ response, world }) {
    // The hint stands inside the list, so the script replaces it when the first message arrives.
    const list = textMessages(world).map(article).join('') || '<p>还没有短信。获取验证码后会显示在这里。</p>'
    const body = `<style>${STYLE}</style><main><h1>短信收件箱</h1><small>本机平台发出的短信，最新的在最上面</small><div id="list">${list}</div></main><script>${SCRIPT}</script>`
    // Without no-store the script could be given a cached page and miss new messages.
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    response.end(webPage('短信收件箱', body))
  },
}

export const textControls: Record<string, Control> = {
  /** {phone}: the text messages of a phone, the newest first. */
  texts: ({ phone }, world) => textMessages(world).filter(one => one.phone === phone),
}
