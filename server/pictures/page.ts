/*
 * Answers requests for pictures. The address alone says what to draw, and the query only how wide,
 * so no picture has to be stored beforehand. `findPicture` sends adverts to their own drawer and
 * looks up other kinds in `kinds`.
 */
import type { Page } from '../core/page'
import { advertPicture } from './adverts'
import { kinds } from './kinds'
import { renderOnce } from './render'

/**
 * Must ascend, because `widthOf` takes the first that is wide enough: `w_300` gives 360, `w_2000`
 * the last, 900.
 */
export const WIDTHS = [120, 240, 360, 600, 900]

/** The object storage makes smaller copies on request: "?x-oss-process=image/resize,w_300". */
export const widthOf = (query: string): number => {
  const asked = Number(/(?:[,/]|%2C|%2F)w_(\d+)/i.exec(query)?.[1] ?? 600)
  return WIDTHS.find(width => width >= asked) ?? WIDTHS.at(-1)!
}

export interface Picture {
  type: 'image/png' | 'image/svg+xml'
  body: Buffer | string
}

/** `/pictures/goods/peach.honey-pot/2.png`: the kind, the icons, the variant. */
export const findPicture = async (path: string, width: number): Promise<Picture | null> => {
  // An address of another form leaves all parts undefined; no kind matches then, and the answer is
  // null.
  const [, kind, names, variant] = /^\/pictures\/(\w+)\/([\w.-]+)\/(\d{1,9})\.png$/.exec(path) ?? []
  if (kind === 'advert') {
    const banner = await advertPicture(names, Number(variant))
    return banner ? { type: 'image/svg+xml', body: banner } : null
  }
  // Only the table's own keys count, so a kind such as `constructor` finds nothing. Names after
  // the sixth are dropped.
  const svg = Object.hasOwn(kinds, kind) ? kinds[kind](names.split('.').slice(0, 6), Number(variant)) : null
  if (!svg) return null
  const png = await renderOnce(svg, width)
  return png ? { type: 'image/png', body: png } : { type: 'image/svg+xml', body: svg }
}

export const picturePage: Page = {
  path: '/pictures/',
  async handle({ url, response }) {
    const picture = await findPicture(url.pathname, widthOf(url.search))
    if (!picture) return void response.writeHead(404).end()
    response.writeHead(200, { 'content-type': picture.type, 'cache-control': 'public, max-age=86400' })
    response.end(picture.body)
  },
}
