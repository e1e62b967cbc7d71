import { enterpriseFactCalls } from '../../app/core/calls/enterpriseFacts'
import { industries, isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import { earningsAt } from '../customers/earnings'
import { amountOf } from '../customers/figures'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { requireOwnEnterprise } from '../enterprises/roles'
import { fansOf } from '../favourites/store'
import { orderCountOf } from '../team/figures'
import { salesAt } from '../team/salesAt'
import { totalOf } from '../wallet/ledger'

enterprises.alsoSeed(all => {
  all.get('M1001')!.openingTime = '星期二至星期六 09:00-18:00'
})

export const enterpriseFactEndpoints = answers(enterpriseFactCalls, {
  merchantFavoriteCount: ({ merchantCode }, { world }) => ({
    count: fansOf(world, 'company', findEnterprise(world, merchantCode).code).length,
  }),

  merchantTagList({ merchantCode }, { world }) {
    const { tagCode, tagName } = findEnterprise(world, merchantCode)
    const groups = industries.filter(({ code }) => code !== tagCode && isWithin(tagCode, code))
    return [...groups.map(({ code, name }) => ({ code, name })), { code: tagCode, name: tagName }]
  },

  getBillInfo({ startTime, endTime }, { world, user }) {
    const { code } = requireOwnEnterprise(world, user)
    const isOfPeriod = ({ time }: { time: number }) => time >= Number(startTime) && time < Number(endTime)
    const sales = salesAt(world, code).filter(isOfPeriod)
    // Of what its agents sell, a supplier's turnover is what it gets: supply price and freight.
    const supplied = earningsAt(world, code).filter(
      one => one.sellerCode !== code && one.amount && isOfPeriod(one),
    )
    return {
      orders: orderCountOf(sales) + new Set(supplied.map(one => one.orderCode)).size,
      amount: amountOf(sales) + totalOf(supplied),
    }
  },
})
