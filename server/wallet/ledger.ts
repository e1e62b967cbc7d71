import { settlementStatus, type UserSettlement, type WithdrawMode } from '../../app/core/types/settlement'
import { fen2yuan } from '../../app/core/utils/money'
import { piece, type World } from '../core/world'
import { countersOf } from '../messages/counters'
import { tell } from '../push/tell'

/** A bill as the platform keeps it. */
export interface LedgerEntry extends Omit<UserSettlement, 'statusName'> {
  userId: string
  /** An income whose order still runs: its audit has not begun. */
  isOutstanding?: boolean
  /** The enterprise whose fee the bill is about. */
  merchantCode?: string
}

type Defaulted = 'status' | 'tradingTime'
export type Booking = Omit<LedgerEntry, 'code' | 'createdTime' | Defaulted> &
  Partial<Pick<LedgerEntry, Defaulted>>

/** Everybody's bills, in the order of booking. Sums and lists read it through `billsOf`. */
export const ledger = piece((): LedgerEntry[] => [])

/** An income passes its audit by itself after this time. */
const AUDIT_TIME = 30_000

export const FAILED = settlementStatus.failed

export const modeOf = ({ batchNum }: LedgerEntry): WithdrawMode =>
  batchNum?.startsWith('promoter_') ? 'merchant' : 'order'

export const isPending = ({ type, status }: Pick<LedgerEntry, 'type' | 'status'>): boolean =>
  type === 'type_income' && status === settlementStatus.awaitingAudit

export const isWithdrawable = ({ type, status }: LedgerEntry): boolean =>
  type === 'type_income' && status === settlementStatus.withdrawable

export const totalOf = (bills: { amount: number }[]): number =>
  bills.reduce((all, { amount }) => all + amount, 0)

const PAY_MODES: Record<string, string> = { 微信支付: 'WEIXIN_GZH', 银联支付: 'BANK', 银行卡支付: 'BANK' }

/** The code by which a bill names the way of a payment. Bills have none for the other ways. */
export const billedPayMode = (payMode = ''): string | undefined => PAY_MODES[payMode]

const NEWS = {
  order: { counter: 'orderRevenueBillCount', push: 'type_income' },
  merchant: { counter: 'promotionRevenueBillCount', push: 'promoterIncome' },
} as const

/** Starts the audit of an income. When it has passed, the income is an unread bill and its owner is told. */
export const audit = (world: World, income: LedgerEntry): void => {
  income.isOutstanding = false
  const pass = () => {
    if (!isPending(income)) return
    income.status = settlementStatus.withdrawable
    income.settledTime = world.now()
    if (!income.amount) return
    const { counter, push } = NEWS[modeOf(income)]
    const counters = countersOf(world, income.userId)
    counters[counter] = (counters[counter] ?? 0) + 1
    tell(world, income.userId, push, {}, { details: { yuan: fen2yuan(income.amount) } })
    // Without a payload the client asks for its counters.
    tell(world, income.userId, 'msgTips', null)
  }
  world.after(AUDIT_TIME, pass, 'income')
}

/** The one way for money to enter the ledger. Unless told otherwise, an income goes to its audit and the rest is settled. */
export const book = (world: World, booking: Booking): LedgerEntry => {
  const { amount, type, tradingTime = world.now() } = booking
  if (!Number.isSafeInteger(amount) || amount < 0) throw new Error(`${amount} is no amount of fen`)
  const entries = ledger(world)
  const entry: LedgerEntry = {
    ...booking,
    code: `S${100_001 + entries.length}`,
    status:
      booking.status ?? (type === 'type_income' ? settlementStatus.awaitingAudit : settlementStatus.settled),
    tradingTime,
    createdTime: tradingTime,
  }
  entries.push(entry)
  if (isPending(entry) && !entry.isOutstanding) audit(world, entry)
  return entry
}

const STATUS_NAMES = { 1: '待审核', 2: '可提现', 3: '结算中', 4: '已结算', 5: '已退款' }

export const showBill = ({ userId, isOutstanding, merchantCode, ...bill }: LedgerEntry): UserSettlement => ({
  ...bill,
  settledTime: bill.settledTime ?? bill.tradingTime,
  statusName: isOutstanding && isPending(bill) ? '待订单完成' : STATUS_NAMES[bill.status],
})
