import { get, gives } from '../call'

export interface PayOrder {
  orderNo: string
  /** 4 is paid, 5 has failed; anything else is open. */
  status: number
  /** Fen. */
  amount: number
}

export const payOrderCalls = {
  /** The state of a settlement's pay order. */
  biz_user_settlement_info: get(
    '/order/settlement/info',
    (orderNum: string) => ({ orderNum }),
    gives<PayOrder | null>,
  ),
}
