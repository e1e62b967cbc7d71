import { route } from '../../shell/route'
import type { CartPaySuccessParams } from './CartPaySuccess'
import type { ShoppingCartSubmitParams } from './ShoppingCartSubmit'

const cart = route(() => import('./ShoppingCart'))

export const cartRoutes = {
  CartPaySuccess: route<CartPaySuccessParams>(() => import('./CartPaySuccess')),
  ShoppingCart: cart,
  ShoppingCartList: cart,
  ShoppingCartSubmit: route<ShoppingCartSubmitParams>(() => import('./ShoppingCartSubmit')),
}
