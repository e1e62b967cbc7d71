export {}

declare module '../../core/events' {
  interface AppEvents {
    /** Posts have changed: lists and the detail load again. */
    merchantNewReLoad: null
    /** The post of this id was deleted. */
    merchantNewDel: string
    /** A post was published or edited. */
    exhibitionNewEvent: null
    merchantNewsTypeReload: null
    /** The type of this id was deleted. */
    merchantNewsTypeDel: string
  }
}
