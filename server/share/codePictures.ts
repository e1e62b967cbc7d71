import qrcode from 'qrcode-generator'
import type { Page } from '../core/page'
import { refuse } from '../core/refusal'
import { render } from '../pictures/render'

const PATH = '/codes/'
/** Light modules around a code, without which scanners miss it. */
const MARGIN = 3
const NARROWEST = 50
const WIDEST = 1200

/** How much of a code may be covered: little, or a mark in its middle. */
type Level = 'M' | 'H'

/** How many bytes the largest code holds. */
const CAPACITY: Record<Level, number> = { M: 2331, H: 1273 }

const bytesOf = (text: string, level: Level) =>
  Buffer.byteLength(text) > CAPACITY[level] ? refuse('内容过长，无法生成二维码') : Buffer.from(text)

/** Path of the picture of a code that holds a text. */
export const codePicture = (text: string, width = 500, level: Level = 'M'): string =>
  `${PATH}${bytesOf(text, level).toString('base64url')}.png?width=${width}&level=${level}`

export const drawCode = (text: string, level: Level = 'M'): string => {
  const code = qrcode(0, level)
  code.addData(bytesOf(text, level).toString('latin1'))
  code.make()
  const count = code.getModuleCount()
  const side = count + 2 * MARGIN
  const squares = Array.from({ length: count * count }, (_, i) => [i % count, Math.floor(i / count)])
    .filter(([x, y]) => code.isDark(y, x))
    .map(([x, y]) => `M${x + MARGIN} ${y + MARGIN}h1v1h-1z`)
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side} ${side}" shape-rendering="crispEdges"><rect width="${side}" height="${side}" fill="#fff"/><path d="${squares.join('')}"/></svg>`
}

export const codePicturePage: Page = {
  path: PATH,
  async handle({ url, response }) {
    const [, text] = /^\/codes\/([\w-]+)\.png$/.exec(url.pathname) ?? []
    if (!text) return void response.writeHead(404).end()
    const { width, level } = Object.fromEntries(url.searchParams)
    const svg = drawCode(Buffer.from(text, 'base64url').toString(), level === 'H' ? 'H' : 'M')
    const png = await render(svg, Math.max(NARROWEST, Math.min(Math.round(Number(width)) || 500, WIDEST)))
    response.writeHead(200, { 'content-type': png ? 'image/png' : 'image/svg+xml' })
    response.end(png ?? svg)
  },
}
