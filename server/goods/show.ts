import { AGENCY_ACCEPTED, AGENCY_WAITING } from '../../app/core/types/agency'
import type { GoodsEvent, PlayType } from '../../app/core/types/goods'
import {
  type GoodsKind,
  OFF_SHELF,
  ON_SHELF,
  type ShelfStatus,
  type SourceRecord,
} from '../../app/core/types/source'
import { fen2yuan } from '../../app/core/utils/money'
import { agenciesOfSource } from '../agency/store'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { manages } from '../enterprises/roles'
import { withVisiblePhone } from '../enterprises/show'
import { isFavourite } from '../favourites/store'
import { freightTemplates } from '../freight/templates'
import type { Person } from '../people/people'
import { filmOrderOf } from '../shortVideos/plays'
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

/** What is shown stays as it is when prices change: an order goes by the prices of its day. */
const copied = <T extends object>(skus: T[]): T[] => skus.map(sku => ({ ...sku }))

const withYuan = (sku: StoredSource['skus'][number]) => ({
  ...sku,
  priceYuan: fen2yuan(sku.price),
  ...(sku.suggestedPrice ? { suggestedPriceYuan: fen2yuan(sku.suggestedPrice) } : {}),
})

/** A product with its enterprise and its freight template. */
export const showSource = (world: World, source: StoredSource): SourceRecord => {
  const { skus, logistictempCode, typeCode, storeCode, code } = source
  const offers = [...goodsStore(world).events.values()].filter(
    one => one.productCode === code && one.status === ON_SHELF,
  )
  const rewards = offers.filter(one => one.storeCode === storeCode && one.typeCode === 'reward')
  return {
    ...source,
    skus: source.sourceType === 'agent' ? skus.map(withYuan) : copied(skus),
    price: Math.min(...skus.map(sku => sku.price)),
    stock: skus.reduce((sum, sku) => sum + sku.stock, 0),
    orderLogisticsTemple: freightTemplates(world).get(logistictempCode ?? ''),
    typeCodeEnum: typeCode.toUpperCase() as Uppercase<GoodsKind>,
    store: withVisiblePhone(world, findEnterprise(world, storeCode), null),
    agentNum: agenciesOfSource(world, code, AGENCY_ACCEPTED).length,
    agentUnreaded: agenciesOfSource(world, code, AGENCY_WAITING).filter(one => !one.isSeenByBrand).length,
    onshelfNum: offers.length,
    bonus: Math.max(source.bonus ?? 0, ...rewards.flatMap(one => one.playSkus.map(sku => sku.bonus ?? 0))),
  }
}

/** What an enterprise out of force offers is off the shelf. */
const whileListed = (world: World, merchantCode: string, status: ShelfStatus): ShelfStatus =>
  status === ON_SHELF && !isListed(findEnterprise(world, merchantCode)) ? OFF_SHELF : status

/**
 * Where goods without a place of their own are handed over: a service at the enterprise that renders it, a flat in its
 * project.
 */
export const usualPlace = (
  world: World,
  { storeCode, productCode }: Pick<StoredGoods, 'storeCode' | 'productCode'>,
) => {
  const source = findSource(world, productCode)
  const project = source.orderRealEstateAttach
  if (project?.address)
    return { address: project.address, lng: Number(project.lng), lat: Number(project.lat) }
  const { addr, lng, lat } = findEnterprise(
    world,
    source.typeCode === 'service' ? source.storeCode : storeCode,
  )
  return { address: addr, lng, lat }
}

/** Goods as their viewer sees them. */
export const showGoods = (world: World, goods: StoredGoods, viewer: Person | null): GoodsEvent => {
  const { onshelfCode, typeCode } = goods
  const [onshelfSkus, playSkus] = [copied(goods.onshelfSkus), copied(goods.playSkus)]
  const prices = onshelfSkus.map(sku => sku.price)
  const list = PLAY_LISTS[typeCode]
  const source = findSource(world, goods.productCode)
  const product = showSource(world, source)
  const merchant = withVisiblePhone(world, findEnterprise(world, goods.storeCode), viewer)
  return {
    ...goods,
    ...(!goods.address && usualPlace(world, goods)),
    status: manages(world, viewer, goods.storeCode, 'goods')
      ? goods.status
      : whileListed(world, goods.storeCode, goods.status),
    typeCodeName: playNames[typeCode],
    minPrice: Math.min(...prices),
    maxPrice: Math.max(...prices),
    isFavorites: isFavourite(world, viewer, 'event', goods.code) ? 1 : 0,
    isVipStore: isVipStore(world, goods.storeCode) ? '1' : '0',
    currentUserIsEventStoreVip: viewer && membershipOf(world, viewer.id, goods.storeCode) ? '1' : '0',
    merchant,
    bizVideoOrderInfo: filmOrderOf(world, goods, merchant.userId),
    product:
      source.storeCode === goods.storeCode
        ? product
        : { ...product, status: whileListed(world, source.storeCode, source.status) },
    onshelf: { code: onshelfCode, onshelfSkus },
    orderRealEstateAttach: source.orderRealEstateAttach,
    ...(list && { [list]: playSkus }),
  }
}
