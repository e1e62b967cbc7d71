import { tell } from './answer'
import type { Answer, Failure, Success } from './call'
import { enterpriseCalls, type SettlementSum } from './calls/enterprise'
import { service } from './service'
import { isCurrent, sessionNumber } from './session'
import { saves } from './state'
import { configureStore, settlementSumAction } from './store'

const { settlementSum } = service({ settlementSum: enterpriseCalls.settlementSum })

/** Reloads the wallet's sums of user and enterprise. */
export const getSettlementSum = async (
  success?: Success<SettlementSum | null> | null,
  failure?: Failure | null,
): Promise<Answer<SettlementSum | null>> => {
  const session = sessionNumber()
  const answer = await settlementSum()
  if (!answer.success || !isCurrent(session)) return tell(answer, success, failure)
  const { incomeWait, ...rest }: SettlementSum = answer.data ?? {}
  const sums = {
    merchant_withdraw: rest.merchant_withdraw || 0,
    merchant_waiting: rest.merchant_waiting || 0,
    merchant_incomeWait: incomeWait || 0,
    merchant_pending: rest.merchant_pending || 0,
    paying: rest.paying || 0,
    settled: rest.settled || 0,
    bankCards: rest.bankCards || 0,
    merchantBankCard: rest.merchantBankCard || 0,
    order_waiting: rest.order_waiting || 0,
    order_pending: rest.order_pending || 0,
    OutstandingOrdersIncome: rest.OutstandingOrdersIncome || 0,
  }
  configureStore().dispatch(settlementSumAction(sums))
  const unsaved = await saves(Object.entries(sums) as [keyof typeof sums, number][])
  return tell(unsaved ? { ...answer, success: false } : answer, success, failure)
}
