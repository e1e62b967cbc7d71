import { readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Context } from '../core/context'
import type { Page } from '../core/page'
import { refuse } from '../core/refusal'
import { webPage } from '../core/webPage'
import { piece, type World } from '../core/world'
import { findPicture } from '../pictures/page'
import { findObject, keyOf, PLACE } from '../storage/store'
import { pictureSize } from './pictureSize'

const CONVERSION = 2000
const PATH = '/newsPages/panorama'

/** When each picture was first asked for, by its key. */
const conversions = piece(() => new Map<string, number>())

export const panoramaLink = (picturePath: string): string =>
  `${PATH}?picture=${encodeURIComponent(picturePath)}`

/** The link of an uploaded picture's panorama, once it is made. Only a picture twice as wide as high becomes one. */
export const convertPanorama = ({ world, origin }: Context, url?: string): string | undefined => {
  const key = keyOf(url)
  const object = findObject(world, key) ?? refuse('图片不存在')
  const started = conversions(world).get(key) ?? world.now()
  conversions(world).set(key, started)
  const size = pictureSize(object.body)
  const fits = size && Math.abs(size.width - 2 * size.height) <= 2
  return fits && world.now() - started >= CONVERSION ? origin + panoramaLink(PLACE + key) : undefined
}

const library = (file: string) => readFileSync(resolve('node_modules/pannellum/build', file), 'utf8')

/** The picture travels inside the page: a frame without an origin may not draw one that it fetches. */
const pictureAt = async (world: World, path: string): Promise<Buffer | string | undefined> =>
  path.startsWith(PLACE)
    ? findObject(world, path.slice(PLACE.length))?.body
    : (await findPicture(path, 1200))?.body

const viewer = (picture: Buffer | string) => `<style>${library('pannellum.css')}
#view{position:fixed;inset:0}
#hint{position:fixed;inset:auto 0 32px;text-align:center;color:#fff;text-shadow:0 1px 4px #000;pointer-events:none}
</style><div id="view" aria-label="全景"></div><p id="hint">拖动查看全景</p>
<script>${library('pannellum.js')}</script><script>
window.view = pannellum.viewer('view', {
  panorama: 'data:image/png;base64,${Buffer.from(picture).toString('base64')}',
  autoLoad: true, showControls: false, hfov: 60, pitch: -20,
})
</script>`

/** Shows one of the platform's pictures all round. */
export const panoramaPage: Page = {
  path: PATH,
  async handle({ url, response, world }) {
    const picture = await pictureAt(
      world,
      (url.searchParams.get('picture') ?? '').replace(/^\w+:\/\/[^/]+/, ''),
    )
    response.writeHead(picture ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage('全景3D', picture ? viewer(picture) : '<main><p>全景图不存在</p></main>'))
  },
}
