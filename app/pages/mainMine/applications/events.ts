export {}

declare module '../../../core/events' {
  interface AppEvents {
    /** A card application was accepted or refused. */
    MerchantClerkAccept: null
    /** A brand has decided one application for a source. */
    ProductSourceApply: null
    ProductSource: null
  }
}
