import { get, givesOrNull, params, REMOTE_URL } from '../call'
import type { AuditedEnterprise } from '../types/enterprise'

/** Page of an enterprise's own mini program. */
export interface MiniProgramPage {
  mpId?: string
  page?: string
}

/** Fen, or counts of cards; a missing sum is 0. */
export interface SettlementSum {
  merchant_withdraw?: number
  merchant_waiting?: number
  incomeWait?: number
  merchant_pending?: number
  paying?: number
  settled?: number
  bankCards?: number
  merchantBankCard?: number
  order_waiting?: number
  order_pending?: number
  OutstandingOrdersIncome?: number
}

export const enterpriseCalls = {
  settlementSum: get(`${REMOTE_URL}/settlement/sum`, () => ({}), givesOrNull<SettlementSum>),
  merchantInfoAuditEvent: get(
    `${REMOTE_URL}/merchant/info/audit`,
    () => ({}),
    givesOrNull<AuditedEnterprise>,
  ),
  checkIndependentWechant: get(
    `${REMOTE_URL}/merchant/miniprogram/page`,
    params<Record<string, string>>,
    givesOrNull<MiniProgramPage>,
  ),
}
