import { get, gives } from '../call'

export const cartCalls = {
  /** How many goods lie in the user's cart. */
  cart_count: get('/order/cart/count', () => ({}), gives<number>),
}
