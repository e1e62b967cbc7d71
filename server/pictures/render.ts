import { createHash } from 'node:crypto'
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'

type Render = (svg: string, options: object) => Promise<{ asPng(): Buffer }>

/** There is no renderer for every machine; without one the drawings themselves are served. */
const renderer = (): Render | null => {
  try {
    return require('@resvg/resvg-js').renderAsync
  } catch {
    return null
  }
}

const KEPT = join('node_modules', '.cache', 'pictures')

/** Turns a drawing into a PNG of the given width. Drawings with many soft shadows would slow down a list. */
export const render = async (svg: string, width: number): Promise<Buffer | null> => {
  const renderAsync = renderer()
  if (!renderAsync) return null
  const file = join(KEPT, `${createHash('sha1').update(svg).digest('hex')}-${width}.png`)
  const kept = await readFile(file).catch(() => null)
  if (kept) return kept
  // Looking for the machine's fonts takes longer than most drawings.
  const font = { loadSystemFonts: svg.includes('<text') }
  const options = { fitTo: { mode: 'width', value: width }, font }
  const png = (await renderAsync(svg, options)).asPng()
  await mkdir(KEPT, { recursive: true })
  await writeFile(file, png)
  return png
}
