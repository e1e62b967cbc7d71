import { route } from '../../shell/route'
import type { ShoppingCartSubmitParams } from './ShoppingCartSubmit'

const cart = route(() => import('./ShoppingCart'))

export const cartRoutes = {
  ShoppingCart: cart,
  ShoppingCartList: cart,
  ShoppingCartSubmit: route<ShoppingCartSubmitParams>(() => import('./ShoppingCartSubmit')),
}
