import type { PaperCard } from '../../core/calls/paperCards'

declare module '../../core/events' {
  interface AppEvents {
    /** A card was saved, or saving a preview has failed. */
    MerchantClerkEdit: null
    /** The user has deleted a card of his: on a business card's screen, or on any other. */
    EnterPriseClerkDelete: null
    MerchantClerkDel: null
    /** The user has collected a card, let one go, or offered or accepted an exchange. */
    cardCollectionSuccess: null
    /** The signature templates of a card have changed. */
    listenSignContext: null
    /** A message template was saved. */
    MerchantClerkNoteAdd: null
    /** The business card's screen shows another enterprise. */
    切换名片企业: null
    temporaryClerkAdded: null
    editeTemporaryClerkInfoSuccess: PaperCard
  }
}
