import type { Flag } from '../../app/core/types/basics'
import type { CartLine } from '../../app/core/types/cart'
import { type BatchOrder, type OrderItem, orderStatus } from '../../app/core/types/order'
import type { GoodsKind } from '../../app/core/types/source'
import { remarkIn } from '../../app/core/utils/memo'
import { fen2yuan } from '../../app/core/utils/money'
import { sum } from '../../app/core/utils/numbers'
import { returnAbleOf } from '../../app/core/utils/returnAble'
import { oneLine } from '../../app/core/utils/texts'
import { sectionOf } from '../../app/product/cart/cartLine'
import { skuDataMap, skuOf } from '../../app/product/skuMap'
import type { World } from '../core/world'
import { findGoods } from '../goods/store'
import { type Person, people } from '../people/people'
import { nextCode } from './codes'
import type { PricedLine } from './pricing'

/** Where delivered goods go, or whom the seller asks. */
export interface Delivery {
  linkman?: string
  phone?: string
  address?: string
  provinceCode?: string
}

/** How long an order can be paid, unless its deposit ends before. */
const PAY_PERIOD = 24 * 3_600_000

/** Fresh goods are handed over in the store, like a service. */
export const handledAs = ({ event }: CartLine): GoodsKind =>
  event.product.typeCode === 'fresh' ? 'service' : event.product.typeCode

export const addressTypeOf = (line: CartLine): 'user' | 'merchant' | 'none' => {
  const section = sectionOf(line)
  if (section === 'logistics') return 'user'
  return section === 'service' || section === 'fresh' ? 'merchant' : 'none'
}

/** When a deposit ends: until then it can be paid, and refunded. */
export const depositEnd = ({ event }: CartLine): number | undefined =>
  event.product.typeCode === 'deposit' || event.product.typeCode === 'estate' ? event.endTime : undefined

/** A seller reads a choice as part of the specification, so it must be one that his goods offer. */
const isOffered = ({ event }: CartLine, piece: string) =>
  event.product.attachSpecList?.some(({ text, values }) =>
    values?.some(value => piece === `${text}:${value}`),
  )

/** The memo in its pieces: the choices, written `text:value`, and what the buyer wrote. */
const memoOf = (line: CartLine): string[] =>
  (line.customerOrderMemo ?? '').split('&').map(piece => (isOffered(line, piece) ? piece : remarkIn(piece)))

const isChoice = (piece: string) => piece.includes(':')

const itemOf = (world: World, { line, price, share, coupon, total }: PricedLine): OrderItem => {
  const { event, num, skuProperties } = line
  const { product } = event
  const sku = event.onshelf.onshelfSkus.find(({ properties }) => properties === skuProperties)
  return {
    code: nextCode(world),
    typeCode: handledAs(line),
    productTypeCode: product.typeCode,
    eventCode: event.code,
    eventTypeCode: event.typeCode,
    eventTitle: event.title,
    productName: product.name,
    eventFileUrls: event.fileJson,
    productFileUrls: product.fileJson,
    skuName: sku?.name ?? '',
    customerOrderMemo: memoOf(line).filter(isChoice).join('&'),
    num,
    price,
    totalPrice: total,
    returnAble: returnAbleOf(event),
    damagePrice: (skuOf(skuDataMap(event), skuProperties)?.damagePrice ?? 0) * num,
    discountsAmount: share,
    coupons: coupon ? [{ typeCode: 'vip_pay', value: coupon }] : [],
    eventAddress: event.address,
    eventLng: event.lng,
    eventLat: event.lat,
  }
}

/** Goods that an agent's buyers collect: the supplier sends them to the agent. */
const isCollectedAtAgent = ({
  typeCode,
  addressType,
  storeCode,
  onshelfStoreCode,
}: Pick<BatchOrder, 'typeCode' | 'addressType' | 'storeCode' | 'onshelfStoreCode'>): boolean =>
  typeCode === 'logistics' && addressType === 'merchant' && storeCode !== onshelfStoreCode

/** Whose name and phone number an order gives as its contact, unless somebody else's were typed. */
export const contactIdOf = (order: BatchOrder): string =>
  isCollectedAtAgent(order) ? order.onshelfStore.userId : order.user.id

/** An order of lines that share their supplier, seller, kind and place. */
export const newOrder = (
  world: World,
  buyer: Person,
  lines: PricedLine[],
  carriage: number,
  delivery: Delivery,
): BatchOrder => {
  const [{ line }] = lines
  const { event } = line
  const { merchant: seller, product } = event
  const supplier = product.store
  // Virtual goods without a place of their own are used at their supplier.
  const { address: addr, lng = 0, lat = 0 } = findGoods(world, event.code)
  const usedAt = addr ? { addr, lng, lat } : supplier
  const owner = people(world).get(seller.userId)?.user
  const addressType = addressTypeOf(line)
  const collected = { address: event.address, lng: event.lng, lat: event.lat }
  const items = lines.map(one => itemOf(world, one))
  const totalPrice = sum(items.map(item => item.totalPrice)) + carriage
  // Title and choices of a line speak for the order only when it has no other line.
  const isSingle = lines.length === 1
  const memo = lines.flatMap(one => memoOf(one.line))
  const now = world.now()
  const dueTime = depositEnd(line)
  const code = nextCode(world)
  const { id, nickname, phone, headimg } = buyer.user
  const contact = isCollectedAtAgent({
    typeCode: items[0].typeCode,
    addressType,
    storeCode: supplier.code,
    onshelfStoreCode: seller.code,
  })
    ? { linkman: event.linkman || owner?.nickname, phone: event.phone || owner?.phone }
    : { linkman: oneLine(delivery.linkman || nickname), phone: delivery.phone || phone }
  return {
    id: code,
    code,
    status: orderStatus.unpaid,
    createdTime: now,
    modifiedTime: now,
    endPayTime: Math.min(now + PAY_PERIOD, dueTime ?? Number.POSITIVE_INFINITY),
    dueTime,
    addressType,
    ...(addressType === 'user' ? { address: delivery.address } : addressType === 'merchant' && collected),
    linkman: contact.linkman,
    phone: contact.phone,
    user: { id, nickname, phone, headimg },
    storeCode: supplier.code,
    store: {
      code: supplier.code,
      name: supplier.name,
      userId: supplier.userId,
      addr: supplier.addr,
      storeAddr: usedAt.addr,
      storeLng: usedAt.lng,
      storeLat: usedAt.lat,
    },
    onshelfStoreCode: seller.code,
    onshelfStore: {
      code: seller.code,
      name: seller.name,
      headimg: seller.headimg,
      bgUrls: seller.bgUrls ?? [],
      userId: seller.userId,
      userNickname: owner?.nickname ?? '',
      userPhone: owner?.phone ?? '',
    },
    eventAddress: event.address,
    eventLng: event.lng,
    eventLat: event.lat,
    refUserCode: line.vars.find(({ keyName }) => keyName === 'ref_user_code')?.value,
    isSigned: 0,
    trackingNumberExist: false,
    carriage,
    totalPrice,
    totalPriceYuan: fen2yuan(totalPrice),
    customerOrderMemo: [...new Set(memo)].filter(piece => piece && (isSingle || !isChoice(piece))).join('&'),
    isCustomerReaded: 1,
    isStoreReaded: 0,
    isOnshelfReaded: 0,
    returnAble: Number(items.some(({ returnAble }) => returnAble)) as Flag,
    damagePrice: sum(items.map(({ damagePrice }) => damagePrice ?? 0)),
    variables: [
      ...(isSingle ? [{ keyName: 'event_title', value: event.title } as const] : []),
      { keyName: 'event_description', value: event.description ?? '' },
      { keyName: 'event_typecode', value: event.typeCode },
    ],
    items,
    count: sum(items.map(({ num }) => num)),
    typeCode: items[0].typeCode,
    productTypeCode: items[0].productTypeCode,
  }
}
