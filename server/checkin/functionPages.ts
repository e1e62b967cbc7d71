import type { Page } from '../core/page'
import { webPage } from '../core/webPage'
import { iconPhoto } from '../pictures/address'
import { areasOf } from './offers'

const SCRIPT = `<style>button{height:36px;margin:0 8px 8px 0;padding:0 16px;font-size:14px}</style><script>
function show(parentIndex, childrenIndex) {
  var merchantType = new URLSearchParams(location.search).get('merchantType') || undefined
  var text = JSON.stringify({ parentIndex: parentIndex, childrenIndex: childrenIndex, merchantType: merchantType })
  window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*')
}</script>`

/** All functions of a type (`checkin-services`), and the page of one of them (`checkin-service`). */
export const functionsPage: Page = {
  path: '/pages/checkin-service',
  handle({ url, response }) {
    const query = url.searchParams
    const areas = areasOf(query.get('merchantType') ?? undefined)
    const send = (status: number, body: string) =>
      void response
        .writeHead(status, { 'content-type': 'text/html; charset=utf-8' })
        .end(webPage('专享功能', `<main>${body}</main>`))

    if (url.pathname.startsWith('/pages/checkin-services')) {
      const sections = areas.map(([, , title, entries], parent) => {
        const buttons = entries.map(
          (entry, child) => `<button class="plain" onclick="show(${parent},${child})">${entry}</button>`,
        )
        return `<h2>${title}</h2>${buttons.join('')}`
      })
      return send(200, sections.join('') + SCRIPT)
    }
    const [, icon = '', title, entries = []] = areas[Number(query.get('parentIndex'))] ?? []
    const entry = entries[Number(query.get('childrenIndex'))]
    if (!entry) return send(404, '<h1>功能不存在</h1>')
    send(
      200,
      `<img width="72" alt="" src="${iconPhoto(icon)}"><h1>${entry}</h1><p>${entry}是“${title}”的一部分，入驻审核通过后即可使用，有效期与入驻时间相同。</p><small>同时开通：${entries.join('、')}</small>`,
    )
  },
}
