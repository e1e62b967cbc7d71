import { getMerchantTypeName, isCurrentMerchantType } from '../../app/core/merchantTypeNames'
import type { Page } from '../core/page'
import { entryOf } from '../core/received'
import { icon } from '../pictures/icons'
import { areasOf, YEAR_PRICES } from './offers'

export const PICTURES = '/static/brightloom/checkin/img/'

type Look = [from: string, to: string, icon: string, slogan: string]

const LOOKS: Record<string, Look> = {
  '365': ['#14A8A0', '#4FD1C0', 'identification-card', '一张会获客的名片'],
  '365store': ['#FF7A2E', '#FFAE4D', 'shopping-bags', '有营业执照就能开的小店'],
  merchant: ['#2E6DFF', '#62A0FF', 'convenience-store', '开店、直播、带团队'],
  channel: ['#6A4DF4', '#A07BFF', 'factory', '让全平台帮您卖货'],
  channelPro: ['#3A3FB8', '#6F7BF0', 'gem-stone', '用数据经营品牌'],
  ultimate: ['#2B2622', '#7A6240', 'crown', '首页展示，旗舰之选'],
  official: ['#D8382E', '#F2705A', 'classical-building', '免费服务社区与公众'],
}

const text = (x: number, y: number, size: number, words: string, more = 'fill="#fff"') =>
  `<text x="${x}" y="${y}" font-size="${size}" ${more}>${words}</text>`
const BOLD = 'fill="#fff" font-weight="700"'
const emblem = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${icon(name) ?? ''}</svg>`
const ground = (width: number, height: number, corner = 0) =>
  `<rect width="${width}" height="${height}" rx="${corner}" fill="url(#ground)"/>`

/** Width, height and body of each picture of a type. */
const drawings = (
  type: string,
  [from, , symbol, slogan]: Look,
): Record<string, () => [number, number, string]> => {
  const name = getMerchantTypeName(type)
  const fen = entryOf(YEAR_PRICES, type)
  const price = fen ? `¥${fen / 100} /年` : ''
  const button = (label: string) => (): [number, number, string] => [
    343,
    44,
    ground(343, 44, 22) + text(171, 28, 16, label, `${BOLD} text-anchor="middle"`),
  ]
  const head = `${ground(375, 240)}<circle cx="310" cy="120" r="96" fill="#fff" opacity=".1"/>${emblem(symbol, 262, 76, 84)}
    ${text(24, 118, 26, name, BOLD)}${text(24, 146, 14, slogan)}`
  const areas = areasOf(type)
  const area = ([, picture, title, entries]: (typeof areas)[number], place: number) =>
    `<g transform="translate(16 ${214 + place * 88})"><rect width="343" height="76" rx="12" fill="#fff"/>${emblem(picture, 16, 18, 40)}
    ${text(70, 33, 16, title, 'fill="#27292b" font-weight="700"')}${text(70, 55, 12, entries.join(' · '), 'fill="#808080"')}</g>`
  // Once the fee is paid, the client marks the first stage as done.
  const stages =
    type === '365'
      ? ['填写名片', '支付费用', '立即开通']
      : [fen ? '填写并缴费' : '填写信息', '上传资料', '平台审核']
  const stage = (label: string, place: number) => {
    const x = 48 + (place * 247) / (stages.length - 1)
    return `<circle cx="${x}" cy="58" r="11" fill="#fff"/>${text(x, 62, 12, String(place + 1), `fill="${from}" font-weight="700" text-anchor="middle"`)}
      ${text(x, 86, 12, label, 'fill="#fff" text-anchor="middle"')}`
  }
  const height = 330 + areas.length * 88
  return {
    item: () => [
      319,
      104,
      `${ground(319, 104, 10)}${emblem(symbol, 218, 24, 62)}${text(18, 34, 18, name, BOLD)}${text(18, 56, 12, slogan)}${text(18, 86, 17, price, BOLD)}`,
    ],
    detail: () => [
      375,
      height,
      `<rect width="375" height="${height}" fill="#f8f8f8"/>${head}${text(24, 184, 20, price, BOLD)}${areas.map(area).join('')}`,
    ],
    upgrade_header: () => [375, 240, head],
    flow: () => [
      343,
      112,
      `${ground(343, 112, 12)}${text(16, 30, 15, `${name}入驻流程`, BOLD)}<path d="M48 58H295" stroke="#fff" opacity=".5"/>${stages.map(stage).join('')}`,
    ],
    more: () => [88, 32, ground(110, 32, 16) + text(14, 21, 13, '专享功能 ›')],
    ruzhu: button(`立即成为${name}`),
    btn: button('立即入驻'),
    renew: button('立即续费'),
    upgrade: button(`升级为${name}`),
  }
}

/** The artwork of each type: `/static/brightloom/checkin/img/channel/flow.png`. */
export const checkinPicturePage: Page = {
  path: PICTURES,
  handle({ url, response }) {
    const [, type, name] = /^(\w+)\/(\w+)\.png$/.exec(url.pathname.slice(PICTURES.length)) ?? []
    const look = entryOf(LOOKS, type) ?? LOOKS.ultimate
    const draw = isCurrentMerchantType(type) && entryOf(drawings(type, look), name)
    if (!draw) return void response.writeHead(404).end()
    const [width, height, body] = draw()
    response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' })
    response.end(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" font-family="sans-serif">
      <linearGradient id="ground"><stop stop-color="${look[0]}"/><stop offset="1" stop-color="${look[1]}"/></linearGradient>${body}</svg>`)
  },
}
