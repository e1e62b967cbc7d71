import { route } from '../../shell/route'

const cart = route(() => import('./ShoppingCart'))

export const cartRoutes = {
  ShoppingCart: cart,
  ShoppingCartList: cart,
}
