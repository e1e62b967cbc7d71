import type { ChannelChoice, Deduction, PayKind, PayParams } from '../../app/core/calls/payCalls'
import { getMaxPriceFen } from '../../app/core/utils/money'
import { rechargeBonus } from '../../app/member/couponRules'
import { isRightPin } from '../account/pins'

import { agentLevelCharge } from '../agency/levels'
import { feeCharge, stepCharge } from '../checkin/paying'

import type { Received } from '../core/answers'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { giftCharge } from '../live/gifts'
import { redEnvelopeCharge } from '../messenger/redEnvelopes'
import type { Person } from '../people/people'
import { cartPurchase } from '../trade/buying'
import { currentCoupons } from '../trade/coupons'
import { buyerOf } from '../trade/deals'
import { findDeals } from '../trade/find'
import { chargeBalance } from '../trade/members'
import { abandonPayment, openPayment, settlePayment } from '../trade/paying'
import { amountOf, placeOrders } from '../trade/placing'
import { type Charge, closeFormer } from './payOrders'

const amountIn = ({ amount }: Received<ChannelChoice>) => (amount === undefined ? undefined : Number(amount))

/** Whether the balance pays its part. Only the pay password allows it. */
const usesBalance = (world: World, person: Person, { deductBalance, password }: Received<Deduction>) => {
  if (deductBalance !== '1') return false
  return isRightPin(world, person, password) || refuse('支付密码错误', 'check_pin_error')
}

/** The payment of unpaid orders. */
const ordersCharge = (
  world: World,
  { id }: Person,
  codes: string,
  options: { useBalance?: boolean; amount?: number },
): Charge => {
  const subjects = findDeals(world, codes, buyerOf(id)).map(({ order }) => order.code)
  closeFormer(world, id, subjects)
  const bill = openPayment(world, id, codes, options)
  const [{ items }] = bill.orders
  const count = bill.orders.length
  return {
    title: count > 1 ? `${items[0].eventTitle} 等 ${count} 笔订单` : items[0].eventTitle,
    subjects,
    amount: bill.amount,
    balance: bill.balance,
    settle: payMode => settlePayment(world, bill, payMode),
    abandon: () => abandonPayment(world, bill),
  }
}

const LARGEST = getMaxPriceFen()

/** A charge of the balance with an enterprise; a coupon adds to it. */
const rechargeCharge = (
  world: World,
  { id }: Person,
  { merchantCode = '', couponCode, ...params }: Received<PayParams<'memberRecharge'>>,
): Charge => {
  const amount = Number(params.amount)
  const shop = enterprises(world).get(merchantCode) ?? refuse('企业不存在')
  if (!isListed(shop)) refuse('该企业已停止营业，暂不支持充值', 'merchant.status')
  if (!Number.isInteger(amount) || amount <= 0 || amount > LARGEST) refuse('充值金额不正确')
  const held = currentCoupons(world).find(one => one.userId === id && one.record.code === couponCode)
  const isUsable = held?.record.status === 1 && held.record.storeCode === merchantCode
  if (couponCode && !isUsable) refuse('优惠券已失效，请重新选择', 'coupon.invalid')
  const subjects = [`${id} ${merchantCode}`]
  closeFormer(world, id, subjects)
  return {
    title: `${shop.name} 预充值`,
    subjects,
    amount,
    balance: 0,
    settle() {
      if (!isListed(shop)) return false
      const coupon = held?.record.status === 1 ? held.record : null
      const gift = rechargeBonus(coupon, amount)
      if (coupon && gift) coupon.status = 2
      chargeBalance(
        world,
        id,
        merchantCode,
        amount,
        coupon && gift ? { gift, name: coupon.couponName } : undefined,
      )
      return true
    },
    abandon() {},
  }
}

type Charges = {
  [Kind in PayKind]: (world: World, person: Person, params: Received<PayParams<Kind>>) => Charge
}

/** How every kind of payment is worked out. All of them refuse an amount that is not the platform's own. */
export const charges: Charges = {
  checkin: feeCharge('checkin'),
  renew: feeCharge('renew'),
  upgrade: feeCharge('upgrade'),
  service: feeCharge('service'),
  merchantTypeBuy: feeCharge('merchantTypeBuy'),
  merchantStep: stepCharge,

  product(world, person, params) {
    const useBalance = usesBalance(world, person, params)
    return ordersCharge(world, person, params.orderCode ?? '', { useBalance, amount: amountIn(params) })
  },

  shopping(world, person, params) {
    const useBalance = usesBalance(world, person, params)
    const amount = amountIn(params)
    const purchase = cartPurchase(world, person, params)
    if (amount !== undefined && amount !== amountOf(world, person, purchase, useBalance))
      refuse('支付金额有变动，请重新确认', 'amount.changed')
    const codes = placeOrders(world, person, purchase).map(({ code }) => code)
    return ordersCharge(world, person, codes.join(), { useBalance })
  },

  agentLevel: agentLevelCharge,

  batchProduct: (world, person, params) =>
    ordersCharge(world, person, params.orderCodes ?? '', { amount: amountIn(params) }),

  memberRecharge: rechargeCharge,

  gift: giftCharge,

  redEnvelope: redEnvelopeCharge,
}
