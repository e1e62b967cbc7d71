import { DELETED, OFF_SHELF, ON_SHELF } from '../../app/core/types/source'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { earnsNothing, setGoodsStatus } from '../goods/shelf'
import { goodsStore, type StoredGoods, type StoredSource } from '../goods/store'
import { priceChanged } from '../publishing/priceChanged'
import { sellerLocks } from '../publishing/publishSource'
import { tell } from '../push/tell'

/** The three requests of an edit come in any order, so goods follow only when all have had time to arrive. */
export const SETTLE_TIME = 1000

const pricesOf = ({ onshelfSkus }: StoredGoods) => String(onshelfSkus.map(({ price }) => price))

const takeLockedFigures = (world: World, goods: StoredGoods, source: StoredSource) => {
  const { isEditable, hasCommissionLock } = sellerLocks(world, source, goods.storeCode, goods.typeCode)
  for (const [i, { suggestedPrice, sharePartnerBonus = 0, causePartnerBonus = 0 }] of source.skus.entries()) {
    if (suggestedPrice && (hasCommissionLock || !isEditable)) goods.onshelfSkus[i].price = suggestedPrice
    if (hasCommissionLock)
      Object.assign(goods.playSkus[i], { bonus: sharePartnerBonus, managerBonus: causePartnerBonus })
  }
}

/** The agent has heard of the edit before his goods followed it, so his list still shows them as they were. */
const tellAgent = (world: World, { storeCode, productCode, title }: StoredGoods, isOff: boolean) =>
  tell(
    world,
    findEnterprise(world, storeCode).userId,
    'updateProductInfo',
    { productCode },
    isOff
      ? { title: '代理商品已下架', content: `货源价格变动，「${title}」已无收益，请修改价格后上架` }
      : { title: '代理商品已调价', content: `「${title}」的零售价已随货源调整` },
  )

/** Gives the agents' goods what the locks fix, and takes off the shelf those that earn nothing any more. */
export const letGoodsFollow = (world: World, source: StoredSource): void => {
  world.after(SETTLE_TIME, () => {
    for (const goods of goodsStore(world).events.values()) {
      if (goods.productCode !== source.code || goods.storeCode === source.storeCode) continue
      if (goods.status === DELETED) continue
      const formerPrices = pricesOf(goods)
      takeLockedFigures(world, goods, source)
      const isOff = goods.status === ON_SHELF && earnsNothing(goods, source)
      if (isOff) {
        goods.memo = '货源价格变动，商品已无收益，请修改价格后上架'
        setGoodsStatus(world, goods, OFF_SHELF)
      }
      const hasNewPrice = pricesOf(goods) !== formerPrices
      if (hasNewPrice) priceChanged(world, goods)
      if (isOff || hasNewPrice) tellAgent(world, goods, isOff)
    }
  })
}
