import type { CartLine } from '../../app/core/types/cart'
import type { CouponRecord, StoreCouponCalculation } from '../../app/core/types/coupon'
import { fen2yuan } from '../../app/core/utils/money'
import { sum } from '../../app/core/utils/numbers'
import type { CalculatedStore } from '../../app/member/calculationParam'
import { couponRefusal, couponSaving, savingCoupons } from '../../app/member/couponRules'
import { cartGroups } from '../../app/product/cart/cartGroups'
import { linePrice, sectionOf } from '../../app/product/cart/cartLine'
import { linesFreight } from '../../app/product/cart/checkoutFreight'
import { total } from '../../app/product/total'
import { asList, asRecords } from '../core/received'
import type { World } from '../core/world'
import type { Person } from '../people/people'
import { payableBy } from './balance'
import { bestCoupon } from './bestCoupon'
import { type Choice, cartOf, lineOf } from './carts'
import { chosenCoupons, goodsCoupons } from './coupons'
import { cartRules } from './freight'
import { isVipStore, membershipOf } from './members'
import { couponBase, shopPart } from './pricing'

const freightOf = (lines: CartLine[], provinceCode?: string) => {
  const delivered = lines.filter(line => sectionOf(line) === 'logistics')
  const products = delivered.map(({ event }) => event.product)
  return linesFreight(delivered, cartRules(products, provinceCode)).price
}

/** What member coupons and balance do for lines that one enterprise sells. Without codes the best is chosen. */
const calculate = (
  world: World,
  buyer: Person,
  lines: CartLine[],
  codes: string[] | null,
  provinceCode?: string,
): StoreCouponCalculation => {
  const { storeCode } = lines[0].event
  const member = membershipOf(world, buyer.id, storeCode)
  const allows = member && lines.every(({ event }) => event.allowCoupon !== 0)
  const base = couponBase(lines)
  const { price, most } = base
  const usable = allows
    ? goodsCoupons(world, buyer.id, storeCode).filter(
        one => savingCoupons([one], price, most).length && !couponRefusal(one, [], fen2yuan(price)),
      )
    : []
  const best = bestCoupon(usable, price, most)
  let chosen: CouponRecord[] = best ? [best] : []
  if (codes) chosen = codes.length ? chosenCoupons(world, buyer.id, storeCode, codes, base) : []
  const couponPrice = couponSaving(chosen, price, most)
  const { totalPrice } = total({
    goods: sum(lines.map(line => linePrice(line).net)),
    coupons: couponPrice,
    freight: freightOf(lines, provinceCode),
  })
  return {
    storeCode,
    couponList: usable.map(one => ({ ...one, recommendUse: one === best ? 1 : 0 })),
    currentUseVipCouponCodes: chosen.map(({ code }) => code),
    couponPrice,
    isVipStore: isVipStore(world, storeCode),
    userIsCurrentStoreVip: Boolean(member),
    preChangeInfo: {
      allowDeductionBalance: allows
        ? payableBy(member, totalPrice, sum(lines.map(shopPart)) - couponPrice).amount
        : 0,
    },
  }
}

/** Works out the coupons of a cart by enterprise. `isChosen` keeps the codes that the buyer has chosen. */
export const calculateCart = (
  world: World,
  buyer: Person,
  stores: Partial<CalculatedStore>[],
  isChosen: boolean,
  provinceCode?: string,
): StoreCouponCalculation[] => {
  const shown = cartGroups(cartOf(world, buyer)).flatMap(({ lines }) => lines)
  return stores.flatMap(({ carts, couponCodes }) => {
    const ids = asRecords(carts).map(({ cartId }) => cartId)
    const lines = shown.filter(({ id, num }) => ids.includes(id) && num > 0)
    return lines.length
      ? [calculate(world, buyer, lines, isChosen ? asList(couponCodes) : null, provinceCode)]
      : []
  })
}

/** The same for goods that are bought at once. Without codes the best coupon is chosen. */
export const calculateSku = (
  world: World,
  buyer: Person,
  choice: Choice,
  codes: string[] | null,
  provinceCode?: string,
): StoreCouponCalculation => calculate(world, buyer, [lineOf(world, buyer, choice)], codes, provinceCode)
