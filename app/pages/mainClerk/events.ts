export {}

declare module '../../core/events' {
  interface AppEvents {
    /** The user has created an occasion, renamed one, or deleted or left one. */
    MerchantOccasionNew: null
    MerchantOccasionReLoad: null
    MerchantOccasionDel: null
    /** The user has a new temporary card. */
    ClerkListReload: null
  }
}
