import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { DELETED, EXPIRED } from '../../app/core/types/source'
import { HOUR } from '../../app/core/utils/dates'
import type { SkuLogEntry } from '../../app/goods/publish/calls'
import { agenciesOfSource, goodsOfAgency } from '../agency/store'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import {
  current,
  findSource,
  type GoodsStore,
  goodsStore,
  type StoredGoods,
  type StoredSource,
} from '../goods/store'
import { tell } from '../push/tell'

const demoGoods = ({ events }: GoodsStore) =>
  [...events.values()].find(one => one.storeCode === 'M1003' && one.title.startsWith('狮峰龙井'))!

goodsStore.alsoSeed(store => {
  demoGoods(store).priceChanged = 1
})

/** Every change of a source's prices and stock, oldest first. */
const skuLog = piece<SkuLogEntry[]>(world => {
  const { code: productCode, skus } = findSource(world, demoGoods(goodsStore(world)).productCode)
  const [{ properties, name = '', price, stock }] = skus
  const entry = { productCode, properties, productSku: { name }, createdTime: world.now() - 5 * HOUR }
  return [
    { ...entry, fieldName: 'price', valueFrom: price - 2000, valueTo: price },
    { ...entry, fieldName: 'stock', valueFrom: stock + 14, valueTo: stock },
  ]
})

/** From when on the log is new to the seller of some goods, by their code. */
const firstUnseen = piece(() => new Map<string, number>())

export const markChangesSeen = (world: World, goods: StoredGoods): void => {
  goods.priceChanged = 0
  firstUnseen(world).set(goods.code, skuLog(world).at(-1)!.createdTime + 1)
}

/** The changes of a source that an enterprise which sells it has not seen yet. */
export const unseenChanges = (world: World, storeCode?: string, productCode?: string): SkuLogEntry[] => {
  const starts = [...goodsStore(world).events.values()]
    .filter(one => one.storeCode === storeCode && one.productCode === productCode && one.priceChanged)
    // Deleted goods are never marked as seen, nor ended ones.
    .filter(one => ![DELETED, EXPIRED].some(status => status === current(world, one).status))
    .map(one => firstUnseen(world).get(one.code) ?? one.startTime)
  return skuLog(world).filter(
    one => one.productCode === productCode && one.createdTime >= Math.min(...starts),
  )
}

/**
 * The one way to change the factory price or the stock of a source; `changes` stands in the order of its SKUs.
 * The goods of its agents become unread, and their owners are told.
 */
export const changeSourceSkus = (
  world: World,
  source: StoredSource,
  changes: { price?: number; stock?: number }[],
): void => {
  const log = skuLog(world)
  const before = log.length
  // Readers tell the later of two changes by its time.
  const createdTime = Math.max(world.now(), log[before - 1].createdTime + 1)
  for (const [i, sku] of source.skus.entries())
    for (const fieldName of ['price', 'stock'] as const) {
      const valueTo = changes[i]?.[fieldName] ?? sku[fieldName]
      if (valueTo === sku[fieldName]) continue
      const { properties, name = '', [fieldName]: valueFrom } = sku
      log.push({
        productCode: source.code,
        properties,
        productSku: { name },
        fieldName,
        valueFrom,
        valueTo,
        createdTime,
      })
      sku[fieldName] = valueTo
    }
  if (log.length === before) return

  const offers = agenciesOfSource(world, source.code, AGENCY_ACCEPTED)
    .flatMap(agency => goodsOfAgency(world, agency))
    .filter(goods => current(world, goods).status !== EXPIRED)
  for (const goods of offers) goods.priceChanged = 1
  const hasNewPrice = log.slice(before).some(one => one.fieldName === 'price')
  const words = hasNewPrice
    ? {}
    : { title: '货源库存调整', content: `货源「${source.name}」调整了库存，请留意库存变化` }
  for (const storeCode of new Set(offers.map(one => one.storeCode)))
    tell(
      world,
      findEnterprise(world, storeCode).userId,
      'updateProductPrice',
      { productCode: source.code },
      words,
    )
}
