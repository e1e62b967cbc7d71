import type { Page } from '../core/page'
import { tile } from './tile'

/** The pictures of the map: `/map/ZOOM/COLUMN/ROW.svg`. */
export const mapTiles: Page = {
  path: '/map/',
  handle({ url, response }) {
    const numbers = /^\/map\/(\d{1,2})\/(\d+)\/(\d+)\.svg$/.exec(url.pathname)?.slice(1).map(Number)
    if (!numbers || numbers[0] < 9 || numbers[0] > 19) return void response.writeHead(404).end()
    response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
    response.end(tile(numbers[0], numbers[1], numbers[2]))
  },
}
