export {}

declare module '../../core/data' {
  interface Data {
    /** Of the applications that the brand has not seen: for how many sources, and from how many enterprises. */
    msgCenter_unread_agentProductCount?: number
    msgCenter_unread_agentCount?: number
  }
}
