import { enterpriseCalls } from '../../app/core/calls/enterprise'
import { orderStatus } from '../../app/core/types/order'
import { answers } from '../core/answers'
import { between } from '../core/random'
import type { World } from '../core/world'
import { cardsOf } from '../gateway/bankCards'
import type { Person } from '../people/people'
import { amountOf, salesOf } from '../workbench/customers'
import { auditedEnterprise } from './audit'
import { miniProgramOf } from './miniPrograms'

/** What an enterprise earns by its orders can be paid out when they are completed. Fen. */
const incomeOf = (world: World, merchantCode: string) => {
  const sales = salesOf(world, merchantCode)
  const isDone = ({ status }: (typeof sales)[number]) => status === orderStatus.completed
  return {
    order_waiting: amountOf(sales.filter(isDone)),
    OutstandingOrdersIncome: amountOf(sales.filter(order => !isDone(order))),
  }
}

/** What an owner earns by promotion, in fen. */
const promotionOf = (merchantCode: string) => ({
  merchant_withdraw: between(50_000, 900_000, `${merchantCode}withdraw`),
  merchant_waiting: between(10_000, 300_000, `${merchantCode}waiting`),
  incomeWait: between(1000, 90_000, `${merchantCode}income`),
  settled: between(1_000_000, 90_000_000, `${merchantCode}settled`),
  merchantBankCard: 1,
})

const settlementOf = (world: World, { id, user: { merchantCode } }: Person) => ({
  bankCards: cardsOf(world, id).length,
  ...(merchantCode && { ...incomeOf(world, merchantCode), ...promotionOf(merchantCode) }),
})

export const ownEnterpriseEndpoints = answers(enterpriseCalls, {
  settlementSum: (_, { world, user }) => settlementOf(world, user),

  merchantInfoAuditEvent: (_, { world, user }) =>
    user.user.merchantCode ? auditedEnterprise(world, user.user.merchantCode) : null,

  checkIndependentWechant({ merchantCode, route, ...rest }) {
    const program = miniProgramOf(merchantCode)
    if (!program) return null
    const id = rest.eventCode ?? rest.cardId
    return { mpId: program.mpId, page: `pages/${route}${id ? `?id=${encodeURIComponent(id)}` : ''}` }
  },
})
