import type { UserSettlement } from '../../app/core/types/settlement'
import { type BillQuery, billCalls } from '../../app/wallet/calls'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { among, inPeriod, isOf } from '../core/filters'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { enterpriseOwnedBy, enterprises } from '../enterprises/enterprises'
import { people } from '../people/people'
import { deals } from '../trade/deals'
import { FAILED, isPending, isWithdrawable, ledger, modeOf, showBill, totalOf } from './ledger'
import { billsOf } from './sums'

const matching = (query: Received<BillQuery>, { world, user }: Context) =>
  billsOf(world, user.id).filter(
    bill =>
      isOf(query.relationType, bill.relationType) &&
      isOf(query.type, bill.type) &&
      isOf(query.mode, modeOf(bill)) &&
      among(query.types, bill.type) &&
      among(query.batchNums, bill.batchNum) &&
      among(query.statuses, bill.status) &&
      (query.pendingStatus !== 'true' || isPending(bill)) &&
      (query.waitingStatus !== 'true' || isWithdrawable(bill)) &&
      inPeriod(query, bill.tradingTime),
  )

/** Everybody's bills about one thing. Only a person who has one of them may ask. */
const billsAbout = (
  { world, user }: Context,
  relationType: UserSettlement['relationType'],
  code?: string,
) => {
  const isAbout = (bill: Pick<UserSettlement, 'relationType' | 'relationCode'>) =>
    bill.relationType === relationType && bill.relationCode === code
  if (!billsOf(world, user.id).some(isAbout)) refuse('账单不存在', 'bill.unknown')
  return ledger(world).filter(isAbout)
}

const billedOrder = (context: Context, code = '') => {
  billsAbout(context, 'relation_type_customer_order', code)
  return deals(context.world).get(code)?.order ?? refuse('订单不存在', 'order.unknown')
}

export const billEndpoints = answers(billCalls, {
  fastSettlement_UserSettlements: (query, context) => pageOf(matching(query, context), query, showBill),

  fastSettlement_UserSettlementSum(query, context) {
    const bills = matching(query, context).filter(({ status }) => status !== FAILED)
    const total = (wanted: UserSettlement['type']) => totalOf(bills.filter(({ type }) => type === wanted))
    return { income: total('type_income'), expense: total('type_pay'), refund: total('type_refund') }
  },

  giftHistory({ code }, context) {
    const bills = billsAbout(context, 'relation_type_gift', code)
    const nameOf = (wanted: UserSettlement['type']) =>
      people(context.world).get(bills.find(({ type }) => type === wanted)?.userId ?? '')?.user.nickname ?? ''
    return {
      fromUserNickname: nameOf('type_pay'),
      toUserNickname: nameOf('type_income'),
      price: bills[0].amount,
    }
  },

  customer_order_fastorder_info({ code }, context) {
    const { onshelfStore, user, items } = billedOrder(context, code)
    const shop = { name: onshelfStore.name }
    return {
      onshelfStore: shop,
      store: shop,
      user: { nickname: user.nickname },
      productName: items.map(({ productName }) => productName).join('、'),
    }
  },

  customer_order_info({ code }, context) {
    const { totalPrice, carriage, items } = billedOrder(context, code)
    return { totalPrice, carriage, items: items.map(({ price, num }) => ({ price, num })) }
  },

  merchant_by_pay_code({ payCode }, context) {
    const { world } = context
    const bills = billsAbout(context, 'relation_type_merchant_pay', payCode)
    const named = enterprises(world).get(bills.find(bill => bill.merchantCode)?.merchantCode ?? '')
    const payer = bills.find(({ type }) => type === 'type_pay')
    const merchant = named ?? (payer && enterpriseOwnedBy(world, payer.userId))
    return merchant ? { name: merchant.name } : null
  },
})
