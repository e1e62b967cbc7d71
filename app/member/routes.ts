import { route } from '../shell/route'
import type { BalanceDeductionDeatilParams } from './BalanceDeductionDeatil'
import type { MerchantProductCouponSelectParams } from './MerchantProductCouponSelect'
import type { MineCouponManagerParams } from './MineCouponManager'
import type { ShoppingCartCouponSelectParams } from './ShoppingCartCouponSelect'

export const memberCardRoutes = {
  BalanceDeductionDeatil: route<BalanceDeductionDeatilParams>(() => import('./BalanceDeductionDeatil')),
  MineCouponManager: route<MineCouponManagerParams>(() => import('./MineCouponManager')),
  MerchantProductCouponSelect: route<MerchantProductCouponSelectParams>(
    () => import('./MerchantProductCouponSelect'),
  ),
  ShoppingCartCouponSelect: route<ShoppingCartCouponSelectParams>(() => import('./ShoppingCartCouponSelect')),
}
