export {}

declare module '../../core/events' {
  interface AppEvents {
    /** The enterprise's advert was published or replaced. */
    TeamSalesmanRecruitNewSuccess: null
    /** The user has applied for a card. */
    MerchantClerkEditContacts: null
  }
}
