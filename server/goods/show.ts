import type { GoodsEvent, PlayType } from '../../app/core/types/goods'
import { DELETED, type GoodsKind, type SourceRecord } from '../../app/core/types/source'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isFavourite } from '../favourites/store'
import { freightTemplates } from '../freight/templates'
import type { Person } from '../people/people'
import { isVipStore, membershipOf } from '../trade/members'
import { findSource, goodsStore, type StoredGoods, type StoredSource } from './store'

export const playNames: Record<PlayType, string> = {
  original: '原价商品',
  universalRebate: '全民赚佣',
  inreward: '名片商城',
  discount: '限时优惠',
  reward: '分享有礼',
  inneraddrebate: '内部加佣',
}

const PLAY_LISTS: Partial<Record<PlayType, keyof GoodsEvent>> = {
  original: 'originalEventProducts',
  universalRebate: 'rebateEventProducts',
  inreward: 'inRewardEventProduct',
}

/** A product with its enterprise and its freight template. */
export const showSource = (world: World, source: StoredSource): SourceRecord => {
  const { skus, logistictempCode, typeCode, storeCode, code } = source
  const sellers = [...goodsStore(world).events.values()].filter(
    one => one.productCode === code && one.storeCode !== storeCode && one.status !== DELETED,
  )
  return {
    ...source,
    price: Math.min(...skus.map(sku => sku.price)),
    stock: skus.reduce((sum, sku) => sum + sku.stock, 0),
    orderLogisticsTemple: freightTemplates(world).get(logistictempCode ?? '') ?? null,
    typeCodeEnum: typeCode.toUpperCase() as Uppercase<GoodsKind>,
    store: findEnterprise(world, storeCode),
    agentNum: sellers.length,
    agentUnreaded: 0,
  }
}

/** Goods as their viewer sees them. */
export const showGoods = (world: World, goods: StoredGoods, viewer: Person | null): GoodsEvent => {
  const { onshelfSkus, playSkus, onshelfCode, typeCode } = goods
  const prices = onshelfSkus.map(sku => sku.price)
  const list = PLAY_LISTS[typeCode]
  return {
    ...goods,
    typeCodeName: playNames[typeCode],
    minPrice: Math.min(...prices),
    maxPrice: Math.max(...prices),
    isFavorites: isFavourite(world, viewer, 'event', goods.code) ? 1 : 0,
    isVipStore: isVipStore(world, goods.storeCode) ? '1' : '0',
    currentUserIsEventStoreVip: viewer && membershipOf(world, viewer.id, goods.storeCode) ? '1' : '0',
    merchant: findEnterprise(world, goods.storeCode),
    product: showSource(world, findSource(world, goods.productCode)),
    onshelf: { code: onshelfCode, onshelfSkus },
    ...(list && { [list]: playSkus }),
  }
}
