import type { CartLine } from '../../app/core/types/cart'
import type { GoodsEvent } from '../../app/core/types/goods'
import { plainKey } from '../../app/product/skuMap'
import { refuse } from '../refusal'
import { piece, type World } from '../world'
import { nextCode } from './codes'
import { shareCoupons } from './shares'

const carts = piece(() => new Map<string, CartLine[]>())

/** A person's cart, oldest line first, with the share discounts that are valid now. */
export const cartOf = (world: World, userId: string): CartLine[] =>
  (carts(world).get(userId) ?? []).map(line => ({
    ...line,
    coupons: shareCoupons(world, userId, line.eventCode),
  }))

export interface NewCartLine {
  event: GoodsEvent
  skuProperties: string
  num: number
  refUserCode?: string
  customerOrderMemo?: string
}

const isSame = (line: CartLine, wanted: NewCartLine) =>
  line.eventCode === wanted.event.code &&
  plainKey(line.skuProperties) === plainKey(wanted.skuProperties) &&
  (line.customerOrderMemo ?? '') === (wanted.customerOrderMemo ?? '')

/** Puts goods into the cart; the same choice again adds to its line. */
export const addToCart = (world: World, userId: string, wanted: NewCartLine): CartLine => {
  const { event, refUserCode, ...choice } = wanted
  const lines = carts(world).get(userId) ?? []
  carts(world).set(userId, lines)
  const vars = refUserCode ? [{ keyName: 'ref_user_code' as const, value: refUserCode }] : []
  const same = lines.find(line => isSame(line, wanted))
  if (same) return Object.assign(same, { num: same.num + wanted.num, vars: vars.length ? vars : same.vars })
  const code = nextCode(world)
  const line: CartLine = {
    id: code,
    code,
    eventCode: event.code,
    onshelfCode: event.onshelfCode,
    status: 1,
    coupons: [],
    vars,
    event,
    ...choice,
  }
  lines.push(line)
  return line
}

export const setCartNumber = (world: World, userId: string, code: string, num: number): void => {
  const line = carts(world)
    .get(userId)
    ?.find(one => one.code === code)
  if (!line) return refuse('购物车商品不存在')
  if (!(Number.isInteger(num) && num > 0)) refuse('购买数量不能小于1！')
  line.num = num
}

export const removeFromCart = (world: World, userId: string, ids: string[]): void => {
  const rest = (carts(world).get(userId) ?? []).filter(({ id }) => !ids.includes(id))
  carts(world).set(userId, rest)
}
