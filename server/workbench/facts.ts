import { enterpriseFactCalls } from '../../app/core/calls/enterpriseFacts'
import { industries, isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import { amountOf } from '../customers/figures'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { requireOwnEnterprise } from '../enterprises/roles'
import { fansOf } from '../favourites/store'
import { orderCountOf } from '../team/figures'
import { salesAt } from '../team/salesAt'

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
    const sales = salesAt(world, requireOwnEnterprise(world, user).code).filter(
      ({ time }) => time >= Number(startTime) && time < Number(endTime),
    )
    return { orders: orderCountOf(sales), amount: amountOf(sales) }
  },
})
