import type { CardCameraParams } from '../component/media/CardCamera'
import { route } from '../shell/route'
import type { BankCardParams } from './bankCard/BankCardPage'
import type { PayPasswordSetParams } from './PayPasswordSet'
import type { UserThirdPathPayParams } from './UserThirdPathPay'
import type { WalletPaymentOfOrdersParams } from './WalletPaymentOfOrders'

export const walletRoutes = {
  BankCardCamera: route<CardCameraParams>(() => import('./bankCard/BankCardCamera')),
  BankCardNew: route<BankCardParams>(() => import('./bankCard/BankCardNew')),
  BankCardNewCompany: route<BankCardParams>(() => import('./bankCard/BankCardNewCompany')),
  BankCardNewPersonal: route<BankCardParams>(() => import('./bankCard/WalletBankCardNew')),
  IdCardCamera: route<CardCameraParams>(() => import('./bankCard/IdCardCamera')),
  PayPasswordSet: route<PayPasswordSetParams>(() => import('./PayPasswordSet')),
  UserThirdPathPay: route<UserThirdPathPayParams>(() => import('./UserThirdPathPay')),
  WalletBankCardNew: route<BankCardParams>(() => import('./bankCard/WalletBankCardNew')),
  WalletPaymentOfOrders: route<WalletPaymentOfOrdersParams>(() => import('./WalletPaymentOfOrders')),
}
