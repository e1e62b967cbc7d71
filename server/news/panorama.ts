import type { Context } from '../core/context'
import type { Page } from '../core/page'
import { refuse } from '../core/refusal'
import { webPage } from '../core/webPage'
import { piece } from '../core/world'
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

const BODY = `<style>
#view{position:fixed;inset:0;background:#111 0 50%/auto 100% repeat-x;cursor:grab;touch-action:none}
p{position:fixed;inset:auto 0 32px;text-align:center;color:#fff;text-shadow:0 1px 4px #000;pointer-events:none}
</style><div id="view" role="img" aria-label="全景"></div><p>拖动查看全景</p><script>
const view = document.getElementById('view')
const picture = new URL(new URLSearchParams(location.search).get('picture'), location.href)
if (picture.host === location.host) view.style.backgroundImage = 'url(' + JSON.stringify(picture.href) + ')'
let turned = 0, last = null
view.onpointerdown = event => { last = event.clientX; view.setPointerCapture(event.pointerId) }
view.onpointerup = view.onpointercancel = () => { last = null }
view.onpointermove = event => {
  if (last === null) return
  turned += event.clientX - last
  last = event.clientX
  view.style.backgroundPositionX = turned + 'px'
}
</script>`

/** Shows one of the platform's pictures all round. */
export const panoramaPage: Page = {
  path: PATH,
  handle({ response }) {
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage('全景3D', BODY))
  },
}
