import type { PayKind } from '../../core/calls/payCalls'
import { d, load, saveOrHold } from '../../core/state'
import { DAY } from '../../core/utils/dates'
import type { PayOrderName } from './payOrderState'

/**
 * A pay order that was handed to a pay app. The phone keeps it until it has heard that it was paid: Android may end
 * the client meanwhile, and whoever comes back would pay again.
 */
export interface SentPayment extends PayOrderName {
  time: number
  /** Fen. */
  amount: number | null
}

/** The platform refuses to take money for these a second time. */
const PAID_ONCE: PayKind[] = ['product', 'shopping', 'batchProduct', 'merchantStep']

export const canBePaidTwice = (kind: PayKind): boolean => !PAID_ONCE.includes(kind)

const keyOf = (kind: PayKind) => `${d.user?.id} ${kind}`

const allSent = async () => d.sentPayments ?? (await load('sentPayments')) ?? {}

/** The payment of this kind whose end the user has not heard of. After a day he knows it from elsewhere. */
export const sentPayment = async (kind: PayKind): Promise<SentPayment | null> => {
  const sent = (await allSent())[keyOf(kind)]
  return sent && Date.now() - sent.time < DAY ? sent : null
}

export const keepSent = async (kind: PayKind, sent: SentPayment | null): Promise<void> => {
  if (!canBePaidTwice(kind)) return
  const { [keyOf(kind)]: _former, ...others } = await allSent()
  await saveOrHold('sentPayments', sent ? { ...others, [keyOf(kind)]: sent } : others)
}
