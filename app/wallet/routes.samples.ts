import { BUYER, demoOrder, OWNER } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { cardsOf } from '../../server/gateway/bankCards'
import { isPending, showBill } from '../../server/wallet/ledger'
import { billsOf } from '../../server/wallet/sums'
import { orderStatus } from '../core/types/order'
import type { walletRoutes } from './routes'

const earner = { user: OWNER, mode: 'BUSINESS' } as const

const income = ({ world }: Demo) => ({ data: showBill(billsOf(world, OWNER).find(isPending)!) })

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    BankCardNewCompany: { user: OWNER, mode: 'BUSINESS' },
    MineBankCardList: earner,
    MineBankCardManager: { ...earner, params: ({ world }) => ({ data: cardsOf(world, OWNER)[0] }) },
    MineMerchantBankCard: earner,
    WalletBillList: earner,
    WalletCashWithDrawalFinish: { params: { total: '196.00', charge: '4.00', cardNum: '招商银行(5678)' } },
    WalletCashWthdrawal: {
      ...earner,
      params: {
        mode: 'merchant',
        time: '2026-01-31 10:00:00',
        allSum: { packageAmount: 20_000, serviceAmount: 400, taxAmount: 600 },
      },
    },
    WalletOrderSettlementList: earner,
    WalletPaymentOfOrdersPayDetail: { ...earner, params: income },
    WalletPendingAmountDetail: { ...earner, params: income },
    WalletSettlementCardHistory: { ...earner, params: demo => ({ ...income(demo), typeName: '商品售卖' }) },
    WalletSettlementWaitingBill: earner,
    WalletSettlementWithdrawalCompany: earner,
    WalletWithdrawalCompanyHistory: earner,
    UserThirdPathPay: {
      params: demo => {
        const { code, totalPrice } = demoOrder(demo, orderStatus.unpaid)
        return { data: { orderCodes: code }, type: 'batchProduct', title: '订单', payPrice: totalPrice / 100 }
      },
    },
    WalletPaymentOfOrders: { params: demo => ({ oderData: [demoOrder(demo, orderStatus.unpaid)] }) },
  },
} satisfies Samples<typeof walletRoutes>
