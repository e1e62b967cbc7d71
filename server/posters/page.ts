import type { Page } from '../core/page'
import type { World } from '../core/world'
import { widthOf } from '../pictures/page'
import { render } from '../pictures/render'
import { contentOf } from './content'
import { drawDailyPoster } from './daily'
import { drawGround, drawPoster } from './poster'
import { formatSign } from './sign'
import { madePoster } from './store'
import { findTemplate } from './templates'

/** Posters come in one size: who asks for a small copy first, to see whether they are made, has them drawn. */
const WIDTH = 900

const made = async (world: World, id: string) => {
  const poster = madePoster(world, id)
  const template = findTemplate(poster?.order.templateCode)
  if (!poster || !template) return null
  const content = await contentOf(world, poster, template)
  return drawPoster(template, content)
}

const drawings: Record<string, (world: World, name: string) => string | null | Promise<string | null>> = {
  made,
  daily: drawDailyPoster,
  ground: (_, code) => drawGround(findTemplate(code)),
  sign: (_, name) => formatSign(name),
}

/** `/posters/made/ID.png`, once it is made; the daily posters; the grounds of the templates; the signs of the formats. */
export const posterPage: Page = {
  path: '/posters/',
  async handle({ url, response, world }) {
    const [, kind, name] = /^\/posters\/(made|daily|ground|sign)\/([\w-]+)\.png$/.exec(url.pathname) ?? []
    const svg = kind ? await drawings[kind](world, name) : null
    if (!svg) return void response.writeHead(404, { 'cache-control': 'no-store' }).end()
    const png = await render(svg, kind === 'made' ? WIDTH : widthOf(url.search))
    response.writeHead(200, {
      'content-type': png ? 'image/png' : 'image/svg+xml',
      'cache-control': 'public, max-age=3600',
    })
    response.end(png ?? svg)
  },
}
