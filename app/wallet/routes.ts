import type { CardCameraParams } from '../component/media/CardCamera'
import { route } from '../core/routing/route'
import type { BankCardParams } from './bankCard/BankCardPage'
import type { MineBankCardListParams } from './bankCard/MineBankCardList'
import type { MineBankCardManagerParams } from './bankCard/MineBankCardManager'
import type { WalletBillListParams } from './bills/WalletBillList'
import type { WalletSettlementCardHistoryParams } from './bills/WalletSettlementCardHistory'
import type { PayPasswordSetParams } from './PayPasswordSet'
import type { IncomeDetailParams } from './pending/IncomePage'
import type { WalletOrderSettlementListParams } from './pending/WalletOrderSettlementList'
import type { UserThirdPathPayParams } from './UserThirdPathPay'
import type { WalletPaymentOfOrdersParams } from './WalletPaymentOfOrders'
import type { WalletCashWithDrawalFinishParams } from './withdrawal/WalletCashWithDrawalFinish'
import type { WalletCashWthdrawalParams } from './withdrawal/WalletCashWthdrawal'
import type { WalletSettlementWithdrawalCompanyParams } from './withdrawal/WalletSettlementWithdrawalCompany'

export const walletRoutes = {
  BankCardCamera: route<CardCameraParams>(() => import('./bankCard/BankCardCamera')),
  BankCardNew: route<BankCardParams>(() => import('./bankCard/BankCardNew')),
  BankCardNewCompany: route<BankCardParams>(() => import('./bankCard/BankCardNewCompany')),
  BankCardNewPersonal: route<BankCardParams>(() => import('./bankCard/WalletBankCardNew')),
  IdCardCamera: route<CardCameraParams>(() => import('./bankCard/IdCardCamera')),
  MineBankCardList: route<MineBankCardListParams>(() => import('./bankCard/MineBankCardList')),
  MineBankCardManager: route<MineBankCardManagerParams>(() => import('./bankCard/MineBankCardManager')),
  MineMerchantBankCard: route(() => import('./bankCard/MineMerchantBankCard')),
  MineWallet: route(() => import('./home/MineWallet')),
  PayPasswordSet: route<PayPasswordSetParams>(() => import('./PayPasswordSet')),
  UserThirdPathPay: route<UserThirdPathPayParams>(() => import('./UserThirdPathPay')),
  WalletBankCardNew: route<BankCardParams>(() => import('./bankCard/WalletBankCardNew')),
  WalletBillList: route<WalletBillListParams>(() => import('./bills/WalletBillList')),
  WalletCashWithDrawalFinish: route<WalletCashWithDrawalFinishParams>(
    () => import('./withdrawal/WalletCashWithDrawalFinish'),
  ),
  WalletCashWthdrawal: route<WalletCashWthdrawalParams>(() => import('./withdrawal/WalletCashWthdrawal')),
  WalletOrderSettlementList: route<WalletOrderSettlementListParams>(
    () => import('./pending/WalletOrderSettlementList'),
  ),
  WalletPaymentOfOrdersPayDetail: route<IncomeDetailParams>(
    () => import('./pending/WalletPaymentOfOrdersPayDetail'),
  ),
  WalletPendingAmountDetail: route<IncomeDetailParams>(() => import('./pending/WalletPendingAmountDetail')),
  WalletSettlementCardHistory: route<WalletSettlementCardHistoryParams>(
    () => import('./bills/WalletSettlementCardHistory'),
  ),
  WalletSettlementWaitingBill: route(() => import('./withdrawal/WalletSettlementWithdrawalCompany')),
  WalletSettlementWithdrawalCompany: route<WalletSettlementWithdrawalCompanyParams>(
    () => import('./withdrawal/WalletSettlementWithdrawalCompany'),
  ),
  WalletWithdrawalCompanyHistory: route(() => import('./withdrawal/WalletWithdrawalCompanyHistory')),
  WalletPaymentOfOrders: route<WalletPaymentOfOrdersParams>(() => import('./WalletPaymentOfOrders')),
}
