import { table } from '../core/table'
import { fashion } from './tables/fashion'
import { food } from './tables/food'
import { living } from './tables/living'
import { managed } from './tables/managed'
import { services } from './tables/services'

/**
 * The goods that enterprises make themselves, shop by shop:
 *
 * - play: `original`; `rebate 6` pays the sharer ¥6; `inreward 5+8` pays the shared partner ¥5 and the
 *   business partner ¥8. `-2` at its end takes ¥2 off for buyers whom a friend led here.
 * - yuan: price of the first values; others say what they add.
 * - stock: of every SKU, or of each in turn; `-` is a combination that does not exist.
 * - specs: `颜色:白,黑+10;尺码:M,L`. With `~` it is a choice that makes no SKU.
 * - freight: a template of the shop; without one the goods ship free.
 * - state: empty on sale, `ended`, `off`, `taken` down by the platform, in `review`, `draft`.
 */
const COLUMNS = [
  'kind',
  'play',
  'title',
  'line',
  'yuan',
  'stock',
  'specs',
  'icons',
  'freight',
  'category',
  'state',
] as const

export type GoodsRow = Record<(typeof COLUMNS)[number], string> & { shop: string }

const rowsOf = (shops: Record<string, string>): GoodsRow[] =>
  Object.entries(shops).flatMap(([shop, text]) => table(COLUMNS, text).map(row => ({ ...row, shop })))

export const goodsTable = rowsOf({ ...food, ...fashion, ...living, ...services })

/** Numbered after `goodsTable` and `agentTable`. */
export const managedTable = rowsOf(managed)

/** Goods that agents sell of the sources in `managedTable`. */
export const managedAgentTable = table(
  ['shop', 'title', 'play', 'state'] as const,
  `
  M1001 | 龙井茶酥 12枚 | original |
  M1001 | 桂花蜜 250g   | rebate 3 | off
`,
)

/** Goods of brands and main stores that others sell too, at a price of their own. */
export const agentTable = table(
  ['shop', 'title', 'play', 'yuan'] as const,
  `
  M1005 | 冷吃兔 麻辣鲜香 250g       | original     | 42
  M1005 | 郫县豆瓣 三年陈            | original     | 29.9
  M1005 | 灯影牛肉丝 120g            | rebate 2     | 28.8
  M1006 | 火锅底料 牛油 500g         | original     | 35
  M1006 | 怪味花生 罐装              | original     | 16.8
  M1003 | 桂花龙井 冷泡茶包 15枚     | original     | 55
  M1003 | 狮峰龙井 明前特级 100g     | inreward 10+15 | 428
  M1018 | 儿童运动鞋 魔术贴          | original     | 199
  M1011 | 真丝吊带连衣裙             | original     | 728
`,
)
