export {}

declare module '../core/events' {
  interface AppEvents {
    /** The bank cards for withdrawals have changed. */
    bankCardReload: null
    /** The sums have been reloaded after a withdrawal. */
    SettlementSumReload: null
    /** A bank card was bound, or the wallet changed. */
    rechargeReload: 'success' | 'reload' | null
  }
}
