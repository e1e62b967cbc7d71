/** How orders go on in which one side lets the other wait for ever. */
import { orderStatus } from '../../app/core/types/order'
import { DAY } from '../../app/core/utils/dates'
import { IsAgentStockUp } from '../../app/order/orderParties'
import { orderStage } from '../../app/order/orderStage'
import type { World } from '../core/world'
import { passClaims, refundOrder } from './afterSale'
import { changed, type Deal, deals } from './deals'
import { currentDeals } from './find'
import { complete } from './sweep'

const ANSWER_TIME = 15 * DAY
/** For goods to be sent, or to be collected. */
const FULFILMENT_TIME = 30 * DAY

const goOn = (world: World, deal: Deal) => {
  const { order } = deal
  const silence = world.now() - order.modifiedTime
  if (silence < ANSWER_TIME) return
  if (order.status === orderStatus.afterSale) return passClaims(world, deal)
  if (order.status !== orderStatus.paid || order.dueTime) return
  if (order.trackingNumberExist) {
    if (order.addressType !== 'merchant') return complete(world, deal)
    if (IsAgentStockUp(order)) {
      order.isSigned = 1
      return changed(world, deal, 'sign')
    }
  }
  if (silence < FULFILMENT_TIME) return
  const isUnsent = !order.toShop && orderStage(order, order.storeCode) === 'tracking'
  if (isUnsent) refundOrder(world, deal, '卖家超时未发货')
  else complete(world, deal)
}

deals.alsoSeed((_, world) => {
  const lookDaily = () =>
    world.after(DAY, () => {
      lookDaily()
      for (const deal of currentDeals(world)) goOn(world, deal)
    })
  lookDaily()
})
