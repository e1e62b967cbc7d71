import type { PlayType } from '../../app/core/types/goods'
import { OFF_SHELF, ON_SHELF } from '../../app/core/types/source'
import { NO_PUBLIC_TRAFFIC } from '../../app/goods/publish/calls'
import type { Context } from '../core/context'
import type { World } from '../core/world'
import { auditedEnterprise } from '../enterprises/audit'
import { pushCounters } from '../goods/pushCounters'
import { usualPlace } from '../goods/show'
import { goodsStore, type StoredGoods, type StoredSource } from '../goods/store'

/** The functions that show goods of a play type to all buyers. */
const PUBLIC_TRAFFIC: Partial<Record<PlayType, string>> = {
  original: 'merchant.order.show.original',
  universalRebate: 'merchant.order.show.rebate',
}

/** Codes that were given from outside can be longer than a number holds; they do not count. */
const nextNumber = (records: Map<string, unknown>) =>
  Math.max(0, ...[...records.keys()].map(code => Number(code.slice(1))).filter(Number.isSafeInteger)) + 1

export const addSource = (world: World, fields: Omit<StoredSource, 'code'>): StoredSource => {
  const { sources } = goodsStore(world)
  const source = { ...fields, code: `P${nextNumber(sources)}` }
  sources.set(source.code, source)
  return source
}

type Counted =
  'id' | 'code' | 'onshelfCode' | 'status' | 'startTime' | 'modifiedTime' | 'totalNum' | 'attendNum'
type NewGoods = Omit<StoredGoods, Counted | 'allowCoupon'>

/** Goods at their usual place keep no address, so that they move with the enterprise. */
const withoutUsualPlace = (world: World, fields: NewGoods): NewGoods => {
  const { address, lng, lat } = usualPlace(world, fields)
  const isUsual = fields.address === address && fields.lng === lng && fields.lat === lat
  return isUsual ? { ...fields, address: undefined, lng: undefined, lat: undefined } : fields
}

/** Goods that are no draft are on sale at once. */
export const addGoods = (world: World, fields: NewGoods): StoredGoods => {
  const { events } = goodsStore(world)
  const number = nextNumber(events)
  const goods: StoredGoods = {
    ...withoutUsualPlace(world, fields),
    id: String(number),
    code: `E${number}`,
    onshelfCode: `O${number}`,
    status: fields.draft ? OFF_SHELF : ON_SHELF,
    startTime: world.now(),
    modifiedTime: world.now(),
    totalNum: 0,
    attendNum: 0,
    total: 0,
    isTimeoutReaded: 0,
    allowCoupon: 1,
  }
  events.set(goods.code, goods)
  pushCounters(world, goods.storeCode)
  return goods
}

/**
 * Lets the answer say so when the enterprise has not bought the public traffic of the goods' play type. Its message is
 * all that the user reads.
 */
export const tellMissingTraffic = (context: Context, { storeCode, typeCode }: StoredGoods): void => {
  const needed = PUBLIC_TRAFFIC[typeCode]
  const { products, checkProducts } = auditedEnterprise(context.world, storeCode)
  if (!needed || products?.some(({ code }) => code === needed)) return
  context.resultCode = NO_PUBLIC_TRAFFIC
  context.message = `商品已发布。${checkProducts?.find(({ code }) => code === needed)?.checkTips ?? ''}`
}
