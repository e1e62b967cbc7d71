import type { PlayType } from '../../app/core/types/goods'
import { orderStatus } from '../../app/core/types/order'
import { productCalls } from '../../app/product/calls'
import type { NewOrderParams } from '../../app/product/orderParams'
import { answers, type Handler } from '../core/answers'
import { once } from '../core/once'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { rulesOf } from '../freight/rules'
import { findTemplate } from '../freight/templates'
import { submit } from '../gateway/endpoints'
import { visibleGoods } from '../goods/access'
import { noteBrowsing } from '../goods/browsing'
import { findGoods, findSource, goodsStore } from '../goods/store'
import { noteOpened } from '../history/store'
import { buyNow } from '../trade/buying'
import { addToCart, lineOf } from '../trade/carts'
import { deals } from '../trade/deals'
import { productCoupons } from '../trade/shares'
import { lastAttendee } from './attendee'

/** Creates an order; some calls are for one play type only. */
const ordering = (play?: PlayType): Handler<NewOrderParams, string> =>
  once(
    world => [...deals(world).values()].map(({ order }) => order),
    (params, { world, user }) => {
      if (play && findGoods(world, params.eventCode).typeCode !== play)
        refuse('商品玩法不符', 'event.type.error')
      return buyNow(world, user, params).code
    },
    ({ status }) => status === orderStatus.unpaid,
  )

export const productEndpoints = answers(productCalls, {
  payMemberByBalance: submit('memberRecharge'),

  cart_new_cart(
    { eventCode = '', skuProperties = '', num, refUserCode, customerOrderMemo },
    { world, user },
  ) {
    addToCart(world, user, { eventCode, skuProperties, num: Number(num), refUserCode, customerOrderMemo })
    return null
  },

  customer_order_new: ordering(),
  originalEventNewSkuOrder: ordering('original'),
  rebateEventNewSkuOrder: ordering('universalRebate'),
  internalRewardSkuOrderNew: ordering('inreward'),
  internalRewardOrderNew: ordering('inreward'),
  discount_order_new: ordering('discount'),
  reward_order_new: ordering('reward'),

  myCouponList({ onshelfCode, skuProperties = '' }, { world, user }) {
    const goods = [...goodsStore(world).events.values()].find(one => one.onshelfCode === onshelfCode)
    return goods ? lineOf(world, user, { eventCode: goods.code, skuProperties, num: 1 }).coupons : []
  },

  coupon_mylist: ({ productCode = '' }, { world, user }) => productCoupons(world, user.id, productCode),

  logisics_temple_info({ productCode, provinceCodes }, { world }) {
    const { logistictempCode } = findSource(world, productCode)
    if (!logistictempCode) return null
    const template = findTemplate(world, logistictempCode)
    const asked = listIn(provinceCodes) ?? []
    return {
      chargeType: template.chargeType,
      chargerDetailList: rulesOf(template).filter(({ provinceCode }) => asked.includes(provinceCode)),
    }
  },

  addStoreBrowRecord({ catalog, eventCode }, { world, visitor }) {
    if (visitor && eventCode) noteOpened(world, visitor.id, visibleGoods(world, visitor, eventCode).code)
    if (visitor && catalog) noteBrowsing(world, visitor.id, catalog)
    return null
  },
  brows_record_activity: ({ eventCode }, { world }) => lastAttendee(world, findGoods(world, eventCode)),
  /** The reward itself follows when a friend buys. */
  rewardEvent_attend: () => null,
})
