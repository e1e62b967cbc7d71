import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import { findObject, keyOf, PLACE, type StoredObject } from '../storage/store'

export const VIEWER = '/viewer'

const contentOf = ({ type, body }: StoredObject, key: string) => {
  if (type.startsWith('audio/')) return `<audio controls src="${escapeHtml(PLACE + key)}"></audio>`
  const text = type.startsWith('text/plain') ? body.toString() : '该文件暂不支持预览'
  return text.replace(/.+/g, line => `<p>${escapeHtml(line)}</p>`)
}

/** Stands in for the online document viewer. It shows only what lies in the platform's own storage. */
export const viewerPage: Page = {
  path: VIEWER,
  handle({ url, response, world }) {
    const address = /[?&]furl=(.*)/.exec(url.search)?.[1] ?? ''
    const key = keyOf(address.startsWith('/') ? `http://platform${address}` : address)
    const object = key ? findObject(world, key) : null
    const title = object?.name ?? '文件不存在'
    const main = `<main><h1>${escapeHtml(title)}</h1>${object ? contentOf(object, key) : ''}</main>`
    response.writeHead(object ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage(title, `<style>body{background:#fff}</style>${main}`))
  },
}
