import { route } from '../core/routing/route'
import type { ShoppingCartSubmitAddressParams } from './address/ShoppingCartSubmitAddress'
import type { ProductOpening } from './detail/referral'
import type { EventOrderConfirmParams } from './order/EventOrderConfirm'
import type { ProductOrderInputParams } from './order/ProductOrderInputView'

export const merchantProductRoutes = {
  EventOrderConfirm: route<EventOrderConfirmParams>(() => import('./order/EventOrderConfirm')),
  LogisticsDetail: route<{ code: string }>(() => import('./detail/FreightRulesView')),
  MerchantProduct: route<ProductOpening>(() => import('./detail/MerchantProduct')),
  ProductOrderInputView: route<ProductOrderInputParams>(() => import('./order/ProductOrderInputView')),
  ShoppingCartSubmitAddress: route<ShoppingCartSubmitAddressParams>(
    () => import('./address/ShoppingCartSubmitAddress'),
  ),
}
