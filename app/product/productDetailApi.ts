import type { Answer } from '../core/call'
import { cardCalls } from '../core/calls/cards'
import { goodsCalls } from '../core/calls/goods'
import { service } from '../core/service'
import { isCurrent, sessionNumber } from '../core/session'
import type { Dispatch } from '../core/store'
import type { GoodsEvent } from '../core/types/goods'
import type { ProductSpecGroup } from '../core/types/sku'
import { productCalls } from './calls'
import { productDetailActions as actions } from './productDetailActions'

const { getEventProductInfo, productSpecList } = service(goodsCalls)
const { clerk_apply_check_status } = service(cardCalls)
const { myCouponList, payMemberByBalance } = service(productCalls)

/** Loads what a product page shows, into the store. */
export const productDetailApi = {
  async getEventInfo({ eventCode }: { eventCode: string }, dispatch: Dispatch): Promise<Answer<GoodsEvent>> {
    const answer = await getEventProductInfo(eventCode)
    const { success, message, data } = answer
    if (success) dispatch(actions.actionDetailSuccess({ data, message }))
    else dispatch(actions.actionDetailError({ data, message }))
    return answer
  },

  async clerk_apply_check_status(
    { merchantCode, userId }: { merchantCode: string; userId: string },
    dispatch: Dispatch,
  ): Promise<void> {
    const { success, message, data } = await clerk_apply_check_status(merchantCode, userId)
    if (success) dispatch(actions.staffSuccess({ data, message, code: merchantCode + userId }))
  },

  async productSpecList(
    { productCode }: { productCode: string },
    dispatch: Dispatch,
    ok?: (specs: ProductSpecGroup[]) => void,
  ): Promise<void> {
    const { success, message, data } = await productSpecList(productCode)
    if (!success) return
    dispatch(actions.specListSuccess({ data, message, code: productCode }))
    ok?.(data)
  },

  /** Share discounts belong to the user who asked: an answer that comes after a logout is dropped. */
  async couPonList(
    onshelfCode: string | null | undefined,
    skuProperties: string,
    dispatch: Dispatch,
  ): Promise<void> {
    const session = sessionNumber()
    const { success, message, data } = await myCouponList(onshelfCode ? { onshelfCode, skuProperties } : {})
    if (success && isCurrent(session))
      dispatch(actions.couponListSuccess({ data, message, code: onshelfCode ?? '' }))
  },

  couPonListAsync: (record: { onshelfCode: string; skuProperties: string }) => myCouponList(record),

  payMemberByBalance,
}
