import { route } from '../core/routing/route'
import type { BankCardRecord } from '../core/types/payment'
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
  BankCardCamera: route<object, string>(() => import('./bankCard/BankCardCamera')),
  BankCardNew: route<BankCardParams>(() => import('./bankCard/BankCardNew')),
  BankCardNewCompany: route<BankCardParams>(() => import('./bankCard/BankCardNewCompany')),
  BankCardNewPersonal: route<BankCardParams>(() => import('./bankCard/WalletBankCardNew')),
  IdCardCamera: route<object, string>(() => import('./bankCard/IdCardCamera')),
  MineBankCardList: route<MineBankCardListParams, BankCardRecord>(
    () => import('./bankCard/MineBankCardList'),
  ),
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
  WalletSettlementCardHistory: route<WalletSettlementCardHistoryParams>(
    () => import('./bills/WalletSettlementCardHistory'),
  ),
  WalletSettlementWaitingBill: route(() => import('./withdrawal/WalletSettlementWithdrawalCompany')),
  WalletSettlementWithdrawalCompany: route<WalletSettlementWithdrawalCompanyParams>(
    () => import('./withdrawal/WalletSettlementWithdrawalCompany'),
  ),
  WalletWithdrawalCompanyHistory: route(() => import('./withdrawal/WalletWithdrawalCompanyHistory')),
  WalletPaymentOfOrders: route<WalletPaymentOfOrdersParams>(() => import('./WalletPaymentOfOrders')),

  // Nothing in the client opens this route.
  WalletPendingAmountDetail: route<IncomeDetailParams>(() => import('./pending/WalletPendingAmountDetail')),
}
