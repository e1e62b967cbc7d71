export {}

declare module '../core/data' {
  interface Data {
    /**
     * Numbers of unread messages about changed prices of sources, and about ended goods. Nothing in the client sets
     * them: without them the banners over these lists stay closed.
     */
    msgCenter_unread_agentSellPriceChangeCount?: number
    msgCenter_unread_sellEndCount?: number
  }
}
