import { get, gives, givesOrNull, params } from '../call'

/** Paid orders of a stretch of time. `amount` is in fen. */
export interface BillSummary {
  orders: number
  amount: number
}

export const enterpriseFactCalls = {
  merchantFavoriteCount: get(
    '/remote/merchant/favorite/count',
    params<{ merchantCode: string }>,
    gives<{ count: number }>,
  ),
  merchantTagList: get(
    '/remote/merchant/tag/list',
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<{ code: string; name: string }[]>,
  ),
  /** Of the user's own enterprise. */
  getBillInfo: get(
    '/order/statistics/bill',
    (startTime: number, endTime: number) => ({ startTime, endTime }),
    gives<BillSummary>,
  ),
}
