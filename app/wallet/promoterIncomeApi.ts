import { enterpriseCalls } from '../core/calls/enterprise'
import { service } from '../core/service'
import { merchantCardCalls, promoterRewardCalls } from './promoterIncomeCalls'

/** A promoter's sums, rewards and coupons, and the card to which his enterprise is paid. */
export const promoterIncomeApi = service({
  promoterSettlement: enterpriseCalls.settlementSum,
  ...merchantCardCalls,
  ...promoterRewardCalls,
})
