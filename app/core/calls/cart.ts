import { get, gives, givesList, givesNothing, ORDER_URL, params, post } from '../call'
import type { CartLine } from '../types/cart'
import type { CartFreight } from '../types/freight'

export const cartCalls = {
  /** How many goods lie in the user's cart. */
  cart_count: get(`${ORDER_URL}/cart/count`, () => ({}), gives<number>),
  /** The whole cart, oldest line first. */
  cart_list: get(`${ORDER_URL}/cart/list`, () => ({}), givesList<CartLine>),
  cart_update_count: post(
    `${ORDER_URL}/cart/updateCount`,
    params<{ cartCode: string; num: number }>,
    givesNothing,
  ),
  cart_del_carts: post(
    `${ORDER_URL}/cart/delCarts`,
    (ids: string[]) => ({ ids: JSON.stringify(ids) }),
    givesNothing,
  ),

  /** What a province pays for the delivery of products, whose codes come as JSON text. */
  logisics_temple_infos: get(
    `${ORDER_URL}/logistics/template/products`,
    (productCodes: string, provinceCode: string) => ({ productCodes, provinceCode }),
    givesList<CartFreight>,
  ),
}
