import { isLost, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import type { PayOrder } from '../../core/calls/payOrders'
import { payOrders } from '../../core/payOrders'
import type { PaySubmitResult } from '../../core/types/payment'

export type PayOrderName = Pick<PaySubmitResult, 'orderNo' | 'orderType'>

/** Only `lost` leaves open whether the money has arrived. `missing`: the platform names no such order. */
export type PayOrderState = 'paid' | 'failed' | 'open' | 'missing' | 'lost'

/** The calls that ask for a pay order. */
const queries = {
  pay_package: payOrders.biz_user_pay_package_info,
  user_settlement: payOrders.biz_user_settlement_info,
}

/** The status of a pay order that is paid, and of one that has failed. */
const ends = {
  pay_package: { paid: 2, failed: 3 },
  user_settlement: { paid: 4, failed: 5 },
}

/** Asks the platform how a pay order stands. */
export const askForPayOrder = async ({
  orderNo,
  orderType,
}: PayOrderName): Promise<{ state: PayOrderState; answer: Answer<PayOrder | null> }> => {
  // The platform may name a type of pay order that has no call here.
  const answer = (await queries[orderType]?.(orderNo)) ?? succeeded(null, '', '')
  if (isLost(answer)) return { state: 'lost', answer }
  const status = answer.data?.status
  if (status === undefined) return { state: 'missing', answer }
  const { paid, failed } = ends[orderType]
  return { state: status === paid ? 'paid' : status === failed ? 'failed' : 'open', answer }
}
