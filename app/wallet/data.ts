import type { SentPayment } from './pay/sentPayments'

declare module '../core/data' {
  interface Data {
    /** By user id and kind of payment. */
    sentPayments?: Record<string, SentPayment> | null
  }
}
