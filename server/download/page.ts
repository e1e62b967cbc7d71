/*
 * Serves the client's newest version number, as a web page or as JSON, from one record per world.
 * The record starts with the configured VERSION; the control overwrites it in place, so later
 * requests in that world get the new number.
 */
import { APP_NAME } from '../../app/core/appConstants'
import { VERSION } from '../../app/core/config'
import type { Control } from '../core/control'
import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import { piece } from '../core/world'

const published = piece(() => ({ version: VERSION }))

/** The newest version of the client: a page for people, and `/download/version.json` for the version check. */
export const downloadPage: Page = {
  path: '/download',
  handle({ url, response, world }) {
    const { version } = published(world)
    const isRecord = url.pathname.endsWith('/version.json')
    const type = isRecord ? 'application/json' : 'text/html; charset=utf-8'
    const body = `<main style="text-align:center"><h1>${APP_NAME}</h1><p>最新版本 ${escapeHtml(version)}</p>
<p><a href="/">打开网页版</a></p><small>本地平台不提供安装包</small></main>`
    // Without `no-store` a cached answer could hide a version published since.
    response.writeHead(200, { 'content-type': type, 'cache-control': 'no-store' })
    response.end(isRecord ? JSON.stringify({ version }) : webPage(`下载${APP_NAME}`, body))
  },
}

export const downloadControls: Record<string, Control> = {
  publishVersion({ version }, world) {
    published(world).version = String(version)
  },
}
