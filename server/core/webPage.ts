import type { ServerResponse } from 'node:http'

const STYLE = `
body{margin:0;background:#f8f8f8;color:#27292b;font:15px/1.7 sans-serif}
main{padding:24px 16px;max-width:640px;margin:auto}
h1{font-size:20px;line-height:1.4;margin:0 0 12px}
h2{font-size:16px;margin:24px 0 8px}
p{margin:0 0 12px}
a{color:#2e6dff}
img{max-width:100%;border-radius:8px}
small{color:#808080}
form{display:grid;gap:12px;margin-top:32px}
button{height:48px;border:0;border-radius:24px;font-size:16px}
.main{background:#2e6dff;color:#fff}
.plain{background:#fff;color:#37424d}
.sum{font-size:36px;font-weight:600}
`

export const escapeHtml = (text: string): string =>
  text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/** A web page of the platform. `body` is HTML already. */
export const webPage = (title: string, body: string): string =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>${escapeHtml(title)}</title><style>${STYLE}</style>${body}</html>`

/** Says in place of a page why there is none: an answer without a body would show as a white screen. */
export const noPage = (response: ServerResponse, reason: string): void => {
  response.writeHead(404, { 'content-type': 'text/html; charset=utf-8' })
  response.end(webPage(reason, `<main style="text-align:center"><p>${escapeHtml(reason)}</p></main>`))
}
