export {}

declare module '../../core/data' {
  interface Data {
    /** Numbers of the sources and of the enterprises with applications that the brand has not seen. */
    msgCenter_unread_agentProductCount?: number
    msgCenter_unread_agentCount?: number
  }
}
