import { get, gives, givesOrNull, ORDER_URL, params, REMOTE_URL } from '../call'

/** Paid orders of a stretch of time. `amount` is in fen. */
export interface BillSummary {
  orders: number
  amount: number
}

export const enterpriseFactCalls = {
  merchantFavoriteCount: get(
    `${REMOTE_URL}/merchant/favorite/count`,
    params<{ merchantCode: string }>,
    gives<{ count: number }>,
  ),
  merchantTagList: get(
    `${REMOTE_URL}/merchant/tag/list`,
    (merchantCode: string) => ({ merchantCode }),
    givesOrNull<{ code: string; name: string }[]>,
  ),
  /**
   * The paid orders of the user's own enterprise, and of its agents for its goods. Both times are epoch milliseconds:
   * the midnight that begins a day, and the next one, which no longer counts.
   */
  getBillInfo: get(
    `${ORDER_URL}/statistics/bill`,
    (startTime: number, endTime: number) => ({ startTime, endTime }),
    gives<BillSummary>,
  ),
}
