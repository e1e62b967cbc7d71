export {}

declare module '../../../core/data' {
  interface Data {
    /** The enterprise whose pending notices were last asked for; null for the user's own. */
    pendingNoticeMerchantCode?: string | null
  }
}
