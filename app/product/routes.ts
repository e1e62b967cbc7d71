import { route } from '../shell/route'
import type { ProductOpening } from './detail/referral'

export const merchantProductRoutes = {
  LogisticsDetail: route<{ code: string }>(() => import('./detail/FreightRulesView')),
  MerchantProduct: route<ProductOpening>(() => import('./detail/MerchantProduct')),
}
