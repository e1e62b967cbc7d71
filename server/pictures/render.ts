import { version } from '@resvg/resvg-js/package.json'
import { digestOf, readCached, remembered, writeCached } from '../core/cache'
import { drawInChild } from './renderers'

const nameOf = (svg: string, width: number) => `picture-${version}-${digestOf(svg)}-${width}.png`

/**
 * Turns a drawing into a PNG of the given width; drawings with many soft shadows would slow down a list.
 * Where this answers null, the drawing itself is served.
 */
export const render = (svg: string, width: number): Promise<Buffer | null> =>
  remembered(nameOf(svg, width), () => drawInChild(svg, width))

/** Like `render`, for drawings that are the same at every start: their PNG is kept on the disk. */
export const renderOnce = (svg: string, width: number): Promise<Buffer | null> => {
  const name = nameOf(svg, width)
  return remembered(name, async () => {
    const kept = readCached(name)
    if (kept) return kept
    const png = await drawInChild(svg, width)
    if (png) writeCached(name, png)
    return png
  })
}
