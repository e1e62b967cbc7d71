import { route } from '../shell/route'
import type { PayPasswordSetParams } from './PayPasswordSet'
import type { UserThirdPathPayParams } from './UserThirdPathPay'
import type { WalletPaymentOfOrdersParams } from './WalletPaymentOfOrders'

export const walletRoutes = {
  PayPasswordSet: route<PayPasswordSetParams>(() => import('./PayPasswordSet')),
  UserThirdPathPay: route<UserThirdPathPayParams>(() => import('./UserThirdPathPay')),
  WalletPaymentOfOrders: route<WalletPaymentOfOrdersParams>(() => import('./WalletPaymentOfOrders')),
}
