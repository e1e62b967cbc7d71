export {}

declare module '../core/events' {
  interface AppEvents {
    /** The home was pulled down and has reloaded; its blocks reload too. */
    merchantHomeReload: null
    /** The adverts of the shopping screens are asked for again. */
    mainProductReload: null
    /** The home tab was tapped again while the mall shows. */
    MainHomeMerchantListToTop: null
    /** The number of goods in the cart is known. */
    shoppingCartNum: number
  }
}
