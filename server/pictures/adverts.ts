/*
 * Draws the banner of an advert in two layers. The icons are first drawn as an SVG of their own
 * and rendered to a PNG, which is then embedded between the coloured ground and the text. If an
 * icon is unknown or the rendering fails, the banner comes without the icons but keeps its text.
 */
import { words } from '../core/table'
import { adverts } from '../feeds/adverts'
import { drawing } from './drawing'
import { renderOnce } from './render'

const WIDTH = 1035
const HEIGHT = 300

/**
 * A banner with a short text. It stays an SVG, so that the phone's own fonts write the text; the icons lie in
 * it as one picture.
 */
export const advertPicture = async (position: string, number: number): Promise<string | null> => {
  // The number counts from 0 within one position, not through all adverts; past the last one the
  // answer is null.
  const advert = adverts.filter(one => one.position === position)[number]
  if (!advert) return null
  // Later objects cover earlier ones, so the main icon, object 0, is placed last and largest.
  const objects = drawing(WIDTH, HEIGHT, words(advert.icons), 0, put => {
    return `${put(1, 900, 270, 150, 8)}${put(2, 560, 285, 110, -10)}${put(0, 735, 285, 240)}`
  })
  const picture = objects && (await renderOnce(objects, WIDTH))
  const art =
    picture &&
    `<image width="${WIDTH}" height="${HEIGHT}" href="data:image/png;base64,${picture.toString('base64')}"/>`
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${HEIGHT}" width="${WIDTH}" height="${HEIGHT}">
    <defs><linearGradient id="ground"><stop stop-color="#${advert.colour}"/>
    <stop offset="1" stop-color="#${advert.colour}" stop-opacity=".55"/></linearGradient></defs>
    <rect width="100%" height="100%" fill="#fff"/><rect width="100%" height="100%" fill="url(#ground)"/>
    <g fill="#fff"><circle cx="740" cy="150" r="190" opacity=".22"/><circle cx="980" cy="20" r="120" opacity=".16"/>
    <circle cx="20" cy="310" r="130" opacity=".12"/></g>${art ?? ''}
    <g fill="#fff" font-family="PingFang SC, Noto Sans CJK SC, Noto Sans SC, sans-serif">
    <text x="60" y="140" font-size="64" font-weight="700">${advert.title}</text>
    <text x="62" y="205" font-size="34" opacity=".95">${advert.text}</text></g></svg>`
}
