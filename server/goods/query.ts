import type { GoodsQuery, StoreGoodsQuery } from '../../app/core/calls/goods'
import { ON_SHELF } from '../../app/core/types/source'
import type { Received } from '../core/answers'
import { among, inCategory, inIndustry, inStatuses, isOf, noneOf, says, sorted } from '../core/filters'
import { entryOf } from '../core/received'
import type { World } from '../core/world'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { metres, pointIn } from '../places/distance'
import { current, findSource, goodsStore, type StoredGoods } from './store'

const NEAR = 50_000

/** A changed price and a changed stock leave the same mark on the goods, so either one counts. */
export const asksForChanged = ({ priceChanged, stockChanged }: Received<StoreGoodsQuery>): boolean =>
  priceChanged === '1' || stockChanged === '1'

/** What a query asks of the goods, apart from their state. */
const matches = (world: World, query: Received<StoreGoodsQuery>, goods: StoredGoods): boolean => {
  const source = findSource(world, goods.productCode)
  const storeCode = query.storeCode || query.merchantCode
  // Within one shop its name would find everything.
  const shopName = storeCode ? '' : enterprises(world).get(goods.storeCode)!.name
  return (
    isOf(storeCode, goods.storeCode) &&
    isOf(query.productCode, goods.productCode) &&
    isOf(query.productStoreCode, source.storeCode) &&
    query.productStoreCodeExc !== source.storeCode &&
    isOf(query.sourceType, source.storeCode === goods.storeCode ? 'self_sell' : 'agent') &&
    isOf(query.productTypeCode, source.typeCode) &&
    among(query.productTypeCodes, source.typeCode) &&
    noneOf(query.excludedProductTypeCodes, source.typeCode) &&
    among(query.typeCodes, goods.typeCode) &&
    noneOf(query.excludedTypeCodes, goods.typeCode) &&
    isOf(query.addressType, goods.addressType) &&
    inIndustry(query.tagCodes, goods.tagCode) &&
    inCategory(query.categoryCode, goods.categoryCodes) &&
    isOf(query.draft, goods.draft) &&
    (!asksForChanged(query) || goods.priceChanged === 1) &&
    (query.productStatus?.startsWith('[') ? among : isOf)(query.productStatus, source.status) &&
    among(query.productStatuses, source.status) &&
    says(query.keyword, goods.title, goods.description, shopName)
  )
}

/** Whether an offer can be bought: it and its source are on the shelf, and seller and supplier in force. */
export const isOnSale = (world: World, goods: StoredGoods): boolean => {
  const { status, draft, storeCode, productCode } = current(world, goods)
  const source = findSource(world, productCode)
  return (
    status === ON_SHELF &&
    !draft &&
    source.status === ON_SHELF &&
    [storeCode, source.storeCode].every(code => isListed(findEnterprise(world, code)))
  )
}

/** What goods can be sorted by. */
const measures = (
  world: World,
  query: Received<GoodsQuery>,
): Record<string, (goods: StoredGoods) => number> => {
  const here = pointIn(query)
  const away = ({ storeCode }: StoredGoods) => (here ? metres(here, enterprises(world).get(storeCode)!) : 0)
  return {
    /**
     * Popular goods first; a shop in the visitor's city weighs as much as three times the sales. What only mentions the
     * keyword comes last.
     */
    weight: goods =>
      Math.log10(goods.totalNum + 10) +
      (here && away(goods) < NEAR ? 0.5 : 0) +
      (says(query.keyword, goods.title) ? 10 : 0),
    hot: goods => goods.totalNum,
    /** A card shows the price of the first SKU. */
    price: goods => goods.onshelfSkus[0].price,
    time: goods => goods.startTime,
    distance: away,
    /** As the shop has arranged them. */
    customize: goods => Number(goods.id),
    /** Last changed first. */
    store: goods => -goods.modifiedTime,
  }
}

const find = (world: World, query: Received<StoreGoodsQuery>, test: (goods: StoredGoods) => boolean) =>
  [...goodsStore(world).events.values()].filter(
    goods => test(current(world, goods)) && matches(world, query, goods),
  )

/** Goods on sale, as every visitor may list them. */
export const goodsOnSale = (world: World, query: Received<GoodsQuery>): StoredGoods[] => {
  const found = find(world, query, goods => isOnSale(world, goods))
  return sorted(found, entryOf(measures(world, query), query.sortType || 'weight'), query.sortOrder || 'desc')
}

/** Goods in the states asked for, as those who manage the shop list them. */
export const goodsInStates = (world: World, query: Received<StoreGoodsQuery>): StoredGoods[] => {
  const found = find(world, query, goods => inStatuses(query.statuses, goods.status))
  return sorted(found, entryOf(measures(world, query), query.sortType || 'store'), query.sortOrder)
}
