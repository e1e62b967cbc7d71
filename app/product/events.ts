export {}

declare module '../core/events' {
  interface AppEvents {
    /** The cart changed through an order or a payment. */
    shoppingCartSubmit: null
    /** Goods were put into the cart. */
    reLoadCartNum: null
    /** The product pages that are open load anew. */
    refreshProduct: null
    /** The user has shared goods, which may bring a discount. */
    shareCoupons: null
  }
}
