export {}

declare module '../core/data' {
  interface Data {
    /** Unread messages about changed prices of sources, and about goods that have ended. */
    msgCenter_unread_agentSellPriceChangeCount?: number
    msgCenter_unread_sellEndCount?: number
  }
}
