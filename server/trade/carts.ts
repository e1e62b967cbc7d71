import type { CartVariable } from '../../app/core/types/cart'
import { DELETED } from '../../app/core/types/source'
import { statusMessage } from '../../app/product/purchaseCheck'
import { plainKey } from '../../app/product/skuMap'
import { validCardsAt } from '../cards/cards'
import { OWNER } from '../cards/staff'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { visibleGoods } from '../goods/access'
import { isOnSale } from '../goods/query'
import { showGoods } from '../goods/show'
import { findGoods, goodsStore } from '../goods/store'
import type { Person } from '../people/people'
import { commissionOn } from '../team/sales'
import { nextCode } from './codes'
import { demoCarts } from './demoCarts'
import type { OwingLine } from './pricing'
import { shareCoupons } from './shares'

/** What a buyer has chosen of an offer. */
export interface Choice {
  eventCode: string
  skuProperties: string
  num: number
  customerOrderMemo?: string
  /** User code of whoever led the buyer here. */
  refUserCode?: string
}

export interface StoredLine extends Choice {
  code: string
}

/** Cart lines by the id of their buyer, oldest first. */
export const carts = piece(demoCarts)

/** A choice as a cart line, with its goods and share discounts as they are now. */
export const lineOf = (
  world: World,
  buyer: Person,
  { refUserCode, ...choice }: Choice,
  code = '',
): OwingLine => {
  const event = showGoods(world, findGoods(world, choice.eventCode), buyer)
  const { skuProperties } = choice
  const vars: CartVariable[] = refUserCode ? [{ keyName: 'ref_user_code', value: refUserCode }] : []
  const commission = commissionOn(world, buyer, { event, skuProperties, vars })
  return {
    ...choice,
    id: code,
    code,
    event,
    status: 1,
    onshelfCode: event.onshelfCode,
    commission,
    coupons: shareCoupons(world, buyer.id, event, skuProperties, commission),
    vars,
  }
}

/** A person's cart, oldest line first. */
export const cartOf = (world: World, buyer: Person): OwingLine[] =>
  (carts(world).get(buyer.id) ?? [])
    .filter(({ eventCode }) => goodsStore(world).events.has(eventCode))
    .map(({ code, ...choice }) => lineOf(world, buyer, choice, code))

const isSame = (one: Choice, other: Choice) =>
  one.eventCode === other.eventCode &&
  plainKey(one.skuProperties) === plainKey(other.skuProperties) &&
  (one.customerOrderMemo ?? '') === (other.customerOrderMemo ?? '')

const requireNumber = (num: number) => {
  if (!(Number.isInteger(num) && num > 0)) refuse('购买数量不能小于1！')
}

/** Whether a partner of the seller led the buyer. The shop names the buyer herself, a live room its owner. */
const isLedByPartner = (world: World, buyer: Person, { eventCode, refUserCode }: Choice): boolean =>
  refUserCode !== buyer.user.code &&
  validCardsAt(world, findGoods(world, eventCode).storeCode).some(
    ({ userCode, role }) => userCode === refUserCode && role !== OWNER,
  )

/** Puts goods into the cart; the same choice again adds to its line, which keeps its partner until another one leads. */
export const addToCart = (world: World, buyer: Person, choice: Choice): void => {
  requireNumber(choice.num)
  const goods = visibleGoods(world, buyer, choice.eventCode)
  if (goods.status === DELETED) refuse('商品不存在', 'event.unknown')
  if (!isOnSale(world, goods)) refuse(statusMessage('OutOfStock'), 'OutOfStock')
  const lines = carts(world).get(buyer.id) ?? []
  carts(world).set(buyer.id, lines)
  const same = lines.find(line => isSame(line, choice))
  if (!same) lines.push({ ...choice, code: nextCode(world) })
  else {
    same.num += choice.num
    if (!same.refUserCode || isLedByPartner(world, buyer, choice)) same.refUserCode = choice.refUserCode
  }
}

export const setCartNumber = (world: World, buyer: Person, code: string, num: number): void => {
  requireNumber(num)
  const line = carts(world)
    .get(buyer.id)
    ?.find(one => one.code === code)
  if (!line) return refuse('购物车商品不存在')
  line.num = num
}

export const removeFromCart = (world: World, buyer: Person, codes: string[]): void => {
  const rest = (carts(world).get(buyer.id) ?? []).filter(({ code }) => !codes.includes(code))
  carts(world).set(buyer.id, rest)
}
