import { type MoneyQuery, withdrawalCalls } from '../../app/wallet/calls'
import { merchantCardCalls } from '../../app/wallet/promoterIncomeCalls'
import { spendPinCheck } from '../account/pins'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { among, inPeriod } from '../core/filters'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { cardsOf } from '../gateway/bankCards'
import { merchantCardOf } from './merchantCard'
import { FEE_RULE, showWithdrawal, withdraw, withdrawableSum, withdrawals } from './withdrawals'

const modeIn = (text?: string) => (text === 'merchant' ? text : 'order')

const matching = (query: Received<MoneyQuery>, { world, user }: Context) =>
  withdrawals(world)
    .filter(({ userId }) => userId === user.id)
    .map(showWithdrawal)
    .filter(({ status, createdTime }) => among(query.statuses, status) && inPeriod(query, createdTime))
    .reverse()

export const withdrawalEndpoints = answers(withdrawalCalls, {
  fastSettlement_billouts: (query, context) => pageOf(matching(query, context), query),

  // The money of a refused withdrawal has not left the wallet.
  fastSettlement_userBilloutSum: (query, context) => ({
    totalAmount: matching(query, context).reduce(
      (all, one) => all + (one.status === 3 ? 0 : one.totalAmount),
      0,
    ),
  }),

  billout_user_pay_all_sum({ time = '', mode }, { world, user, session }) {
    if (mode === 'merchant') session!.promotionSumTime = time
    return withdrawableSum(world, user.id, modeIn(mode), time)
  },

  billout_merchant_billout_service: () => FEE_RULE,

  billout_user_pay_all({ bankCardId, time = '', mode }, context) {
    const { world, user } = context
    spendPinCheck(context)
    const card = cardsOf(world, user.id).find(({ id }) => id === bankCardId) ?? refuse('银行卡不存在')
    withdraw(world, { userId: user.id, mode: modeIn(mode), time, bank: card.bank || card.bankName })
    return null
  },

  billout_merchant_pay_all(_, context) {
    const { world, user } = context
    spendPinCheck(context)
    const { bank } =
      merchantCardOf(world, user.id) ?? refuse('资质认证未通过，暂不能提现到企业账户', 'license_error')
    const time = context.session?.promotionSumTime ?? ''
    withdraw(world, { userId: user.id, mode: 'merchant', time, bank, toEnterprise: true })
    return null
  },
})

export const merchantCardEndpoints = answers(merchantCardCalls, {
  merchantBankCard: (_, { world, user }) => merchantCardOf(world, user.id),

  // The card comes with the qualification, so there is nothing more to keep.
  saveMerchantBankCard: (_, { world, user }) =>
    merchantCardOf(world, user.id) ? null : refuse('请先完成资质认证', 'license_error'),
})
