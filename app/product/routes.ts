import { route } from '../shell/route'
import type { ProductOpening } from './detail/referral'
import type { ProductOrderInputParams } from './order/ProductOrderInputView'

export const merchantProductRoutes = {
  LogisticsDetail: route<{ code: string }>(() => import('./detail/FreightRulesView')),
  MerchantProduct: route<ProductOpening>(() => import('./detail/MerchantProduct')),
  ProductOrderInputView: route<ProductOrderInputParams>(() => import('./order/ProductOrderInputView')),
}
