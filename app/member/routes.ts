import { route } from '../core/routing/route'
import type { BalanceDeductionDeatilParams } from './BalanceDeductionDeatil'
import type { MemberCardDetailParams } from './card/MemberCardDetail'
import type { MerchantProductCouponSelectParams } from './MerchantProductCouponSelect'
import type { MineCouponManagerParams } from './MineCouponManager'
import type {
  BalanceRechargeCouponChoice,
  BalanceRechargeCouponSelectParams,
} from './recharge/BalanceRechargeCouponSelect'
import type { BalanceRechargeRuleParams } from './recharge/BalanceRechargeRule'
import type { MemberBalanceRechargeParams } from './recharge/MemberBalanceRecharge'
import type { BalanceRecordDetailParams } from './records/BalanceRecordDetail'
import type { IntegralAndGrowthValueDetailParams } from './records/IntegralAndGrowthValueDetail'
import type { IntegralAndGrowthValueRecordParams } from './records/IntegralAndGrowthValueRecord'
import type { ShoppingCartCouponSelectParams } from './ShoppingCartCouponSelect'

export const memberCardRoutes = {
  BalanceDeductionDeatil: route<BalanceDeductionDeatilParams>(() => import('./BalanceDeductionDeatil')),
  BalanceRechargeCouponSelect: route<BalanceRechargeCouponSelectParams, BalanceRechargeCouponChoice>(
    () => import('./recharge/BalanceRechargeCouponSelect'),
  ),
  BalanceRechargeRule: route<BalanceRechargeRuleParams, true>(() => import('./recharge/BalanceRechargeRule')),
  BalanceRecord: route<{ merchantCode: string }>(() => import('./records/BalanceRecord')),
  BalanceRecordDetail: route<BalanceRecordDetailParams>(() => import('./records/BalanceRecordDetail')),
  IntegralAndGrowthValueDetail: route<IntegralAndGrowthValueDetailParams>(
    () => import('./records/IntegralAndGrowthValueDetail'),
  ),
  IntegralAndGrowthValueRecord: route<IntegralAndGrowthValueRecordParams>(
    () => import('./records/IntegralAndGrowthValueRecord'),
  ),
  MemberBalanceRecharge: route<MemberBalanceRechargeParams>(() => import('./recharge/MemberBalanceRecharge')),
  MemberCardDetail: route<MemberCardDetailParams>(() => import('./card/MemberCardDetail')),
  MemberCardList: route(() => import('./card/MemberCardList')),
  MineCouponManager: route<MineCouponManagerParams>(() => import('./MineCouponManager')),
  MerchantProductCouponSelect: route<MerchantProductCouponSelectParams, string[]>(
    () => import('./MerchantProductCouponSelect'),
  ),
  ShoppingCartCouponSelect: route<ShoppingCartCouponSelectParams, string[]>(
    () => import('./ShoppingCartCouponSelect'),
  ),
}
