/*
 * Serves the tiles as SVG pictures that may be cached for a day, and answers 404 to a malformed
 * path or a tile outside the grid.
 */
import type { Page } from '../core/page'
import { tile } from './tile'

/**
 * At zoom 9 columns and rows run from 0 to 511.
 */
const exists = ([zoom, column, row]: number[]) => zoom >= 9 && zoom <= 19 && Math.max(column, row) < 2 ** zoom

/** The pictures of the map: `/map/ZOOM/COLUMN/ROW.svg`. */
export const mapTilePage: Page = {
  path: '/map/',
  handle({ url, response }) {
    const numbers = /^\/map\/(\d{1,2})\/(\d+)\/(\d+)\.svg$/.exec(url.pathname)?.slice(1).map(Number)
    if (!numbers || !exists(numbers)) return void response.writeHead(404).end()
    response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
    response.end(tile(numbers[0], numbers[1], numbers[2]))
  },
}
