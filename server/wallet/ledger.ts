import { settlementStatus, type UserSettlement } from '../../app/core/types/settlement'
import { piece, type World } from '../core/world'

/** A bill as the platform keeps it. */
export interface LedgerEntry extends Omit<UserSettlement, 'statusName'> {
  userId: string
  /** An income whose order still runs: its audit has not begun. */
  isOutstanding?: boolean
}

type Defaulted = 'status' | 'tradingTime'
export type Booking = Omit<LedgerEntry, 'code' | 'createdTime' | Defaulted> &
  Partial<Pick<LedgerEntry, Defaulted>>

/** Everybody's bills, in the order of booking. Sums and lists read it through `billsOf`. */
export const ledger = piece((): LedgerEntry[] => [])

/** The one way for money to enter the ledger. Unless told otherwise, an income awaits its audit and the rest is settled. */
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
  return entry
}

const STATUS_NAMES = { 1: '待审核', 2: '待结算', 3: '结算中', 4: '已结算', 5: '结算失败' }

export const showBill = ({ userId, isOutstanding, ...bill }: LedgerEntry): UserSettlement => ({
  ...bill,
  statusName: STATUS_NAMES[bill.status],
})
