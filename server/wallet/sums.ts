import type { SettlementSum } from '../../app/core/calls/enterprise'
import { settlementStatus } from '../../app/core/types/settlement'
import type { World } from '../core/world'
import { cardsOf } from '../gateway/bankCards'
import { waitingRewardSum } from '../promoters/rewards'
import { sweep } from '../trade/sweep'
import { type LedgerEntry, ledger, modeOf } from './ledger'
import { merchantCardOf } from './merchantCard'

/** A person's bills, the newest first. */
export const billsOf = (world: World, userId: string): LedgerEntry[] => {
  // The demo orders book their bills when they are first read.
  sweep(world)
  return ledger(world)
    .filter(bill => bill.userId === userId)
    .reverse()
    .sort((a, b) => b.tradingTime - a.tradingTime)
}

const isPromotion = (bill: LedgerEntry) => modeOf(bill) === 'merchant'

export const settlementSumOf = (world: World, userId: string): SettlementSum => {
  const incomes = billsOf(world, userId).filter(({ type }) => type === 'type_income')
  const sum = (status: LedgerEntry['status'], test: (bill: LedgerEntry) => unknown = () => true) =>
    incomes.filter(bill => bill.status === status && test(bill)).reduce((all, { amount }) => all + amount, 0)
  const { awaitingAudit, withdrawable, settling, settled } = settlementStatus
  return {
    OutstandingOrdersIncome: sum(awaitingAudit, bill => !isPromotion(bill) && bill.isOutstanding),
    order_pending: sum(awaitingAudit, bill => !isPromotion(bill) && !bill.isOutstanding),
    order_waiting: sum(withdrawable, bill => !isPromotion(bill)),
    merchant_pending: sum(awaitingAudit, isPromotion),
    merchant_waiting: sum(withdrawable, isPromotion),
    merchant_withdraw: sum(settling, isPromotion) + sum(settled, isPromotion),
    incomeWait: waitingRewardSum(world, userId),
    paying: sum(settling),
    settled: sum(settled),
    bankCards: cardsOf(world, userId).length,
    merchantBankCard: merchantCardOf(world, userId) ? 1 : 0,
  }
}
