import { route } from '../../core/routing/route'
import type { CartPaySuccessParams } from './CartPaySuccess'
import type { ShoppingCartSubmitParams } from './ShoppingCartSubmit'

export const cartRoutes = {
  CartPaySuccess: route<CartPaySuccessParams>(() => import('./CartPaySuccess')),
  ShoppingCart: route(() => import('./ShoppingCart')),
  ShoppingCartList: route(() => import('./ShoppingCart')),
  ShoppingCartSubmit: route<ShoppingCartSubmitParams>(() => import('./ShoppingCartSubmit')),
}
