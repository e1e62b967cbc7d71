import { drawCode } from '../share/codePictures'
import { FONTS, linesOf, phrasesOf, pictureAt, textAt } from './drawing'
import { goodsGrid, type PosterGoods } from './goodsGrid'
import { ground } from './ground'
import { type Template, WIDTH } from './templates'

/** What stands on a poster. Pictures are data addresses. */
export interface PosterContent {
  shop: { name: string; trade: string; slogan: string; place: string; logo: string; photo: string }
  /** Missing where the poster is about the goods alone. */
  withPhoto: boolean
  person: { name: string; phone: string; portrait: string } | null
  goods: PosterGoods[]
  /** What the code opens. */
  link: string
}

const MARGIN = 44
const INNER = WIDTH - 2 * MARGIN
const FOOT = 190
/** Height of the enterprise's photo above goods, and from where there is room for it. */
const PHOTO = 366
const TALL = 1200

const head = ({ shop }: PosterContent): { svg: string; end: number } => {
  const slogan = phrasesOf(shop.slogan, 13, 2)
  const lines = slogan.map((line, place) => textAt(MARGIN, 216 + place * 68, line, { size: 50, weight: 700 }))
  const svg = `<circle cx="${MARGIN + 42}" cy="98" r="46" fill="#fff"/>
    ${pictureAt(shop.logo, { x: MARGIN, y: 56, width: 84, height: 84 }, 42)}
    ${textAt(MARGIN + 106, 94, shop.name, { size: 34, weight: 700 })}
    ${textAt(MARGIN + 106, 128, shop.trade, { size: 22, opacity: 0.85 })}${lines.join('')}`
  return { svg, end: 216 + (slogan.length - 1) * 68 + 40 }
}

/** Who invites, and the code. */
const foot = ({ shop, person, link }: PosterContent, top: number): string => {
  const side = 142
  const code = drawCode(link).replace(
    '<svg ',
    `<svg x="${WIDTH - MARGIN - 24 - side}" y="${top + 24}" width="${side}" height="${side}" `,
  )
  const x = MARGIN + 28
  const about = person
    ? `${pictureAt(person.portrait, { x, y: top + 51, width: 88, height: 88 }, 44)}
      ${textAt(x + 108, top + 90, person.name || shop.name, { size: 32, color: '#27292B', weight: 700 })}
      ${textAt(x + 108, top + 128, person.phone || '长按识别二维码', { size: 24, color: '#808080' })}`
    : `${textAt(x, top + 70, '长按识别二维码', { size: 30, color: '#27292B', weight: 700 })}
      ${linesOf(shop.place, 17, 2)
        .map((line, place) => textAt(x, top + 112 + place * 32, line, { size: 22, color: '#808080' }))
        .join('')}`
  return about + code
}

const sheet = (height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${WIDTH} ${height}" font-family="${FONTS}">${content}</svg>`

/** A template before anything stands on it, as its choosers see it. */
export const drawGround = (template?: Template): string | null => {
  if (!template) return null
  const { theme, height } = template
  const card = `<rect x="${MARGIN}" y="290" width="${INNER}" height="${height - MARGIN - 290}" rx="28" fill="#fff"/>`
  const head = `<g fill="#fff"><circle cx="90" cy="98" r="46"/><rect x="160" y="66" width="210" height="30" rx="15"/>
    <rect x="${MARGIN}" y="180" width="480" height="46" rx="23" opacity=".8"/></g>`
  return sheet(height, ground(theme, height) + head + card)
}

/** A poster as an SVG. */
export const drawPoster = ({ theme, height }: Template, content: PosterContent): string => {
  const { svg, end } = head(content)
  const footTop = height - MARGIN - FOOT
  const hasPhoto = content.withPhoto && (height > TALL || !content.goods.length)
  const goodsTop = end + 28 + (hasPhoto ? PHOTO + 24 : 0)
  const goods = { x: MARGIN + 28, y: goodsTop, width: INNER - 56, height: footTop - goodsTop - 20 }
  const photoHeight = content.goods.length ? PHOTO : footTop - end - 24
  const photo = { x: MARGIN, y: end, width: INNER, height: photoHeight }
  return sheet(
    height,
    `${ground(theme, height)}${svg}
    <rect x="${MARGIN}" y="${end}" width="${INNER}" height="${height - MARGIN - end}" rx="28" fill="#fff"/>
    ${hasPhoto ? pictureAt(content.shop.photo, photo, 28) : ''}
    ${goodsGrid(content.goods, goods, theme.accent)}
    <path d="M${MARGIN + 28} ${footTop}h${INNER - 56}" stroke="#EEE" stroke-width="2"/>${foot(content, footTop)}`,
  )
}
