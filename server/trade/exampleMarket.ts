import type { CouponRecord } from '../../app/core/types/coupon'
import type { SkuEntry } from '../../app/core/types/sku'
import { World } from '../core/world'
import { findGoods, findSource, goodsStore, type StoredGoods, type StoredSource } from '../goods/store'
import { type Person, people } from '../people/people'
import { cartOf, carts } from './carts'
import { heldCoupons } from './coupons'

interface Offer {
  code: string
  /** Fen. */
  price?: number
  stock?: number
  seller?: string
  supplier?: string
  event?: Partial<StoredGoods>
  source?: Partial<StoredSource>
}

/** A market for tests: the demo people and enterprises with goods of the test's own. */
export const exampleMarket = () => {
  const world = new World()
  carts(world).clear()
  const [buyer, stranger]: Person[] = [...people(world).values()]
  const { events, sources } = goodsStore(world)
  const [anyGoods] = events.values()
  const [anySource] = sources.values()

  /** Puts goods on sale; their only SKU has an empty key. */
  const offer = ({
    code,
    price = 2000,
    stock = 9,
    seller = 'M1001',
    supplier = seller,
    event,
    source,
  }: Offer) => {
    const skus = [{ properties: '', price, stock, weight: 500 } as SkuEntry & { properties: string }]
    const product: Partial<StoredSource> = {
      code,
      storeCode: supplier,
      typeCode: 'logistics',
      addressType: 'user',
    }
    sources.set(code, {
      ...anySource,
      attachSpecList: undefined,
      logistictempCode: undefined,
      ...product,
      skus,
      ...source,
    })
    events.set(code, {
      ...anyGoods,
      code,
      title: code,
      typeCode: 'original',
      status: 1,
      draft: 0,
      allowCoupon: 1,
      storeCode: seller,
      productCode: code,
      addressType: 'user',
      onshelfSkus: [{ properties: '', name: '默认', price, url: '' }],
      playSkus: [{ skuProperties: '', discountPrice: 0 }],
      totalNum: 0,
      ...event,
    })
  }

  /** Gives the buyer a member coupon of M1001. */
  const give = (code: string, coupon: Partial<CouponRecord>) =>
    heldCoupons(world).push({
      userId: buyer.id,
      orders: [],
      record: { id: code, code, storeCode: 'M1001', status: 1, isOverlay: 'yes', ...coupon } as CouponRecord,
    })

  return {
    world,
    buyer,
    stranger,
    offer,
    give,
    stockOf: (code: string) => findSource(world, code).skus[0].stock,
    soldOf: (code: string) => findGoods(world, code).totalNum,
  }
}

/** What a buyer sends to order all that is in his cart. */
export const wholeCart = (world: World, buyer: Person): string =>
  JSON.stringify(cartOf(world, buyer).map(({ id: cartId, num }) => ({ cartId, num })))
