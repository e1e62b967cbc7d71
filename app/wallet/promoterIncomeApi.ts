import { enterpriseCalls } from '../core/calls/enterprise'
import { service } from '../core/service'
import { merchantCardCalls, promoterRewardCalls } from './promoterIncomeCalls'

/** A promoter's sums, rewards and coupons, and the bank card of his enterprise. */
export const promoterIncomeApi = service({
  promoterSettlement: enterpriseCalls.settlementSum,
  ...merchantCardCalls,
  ...promoterRewardCalls,
})
