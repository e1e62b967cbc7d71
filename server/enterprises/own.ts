import { enterpriseCalls } from '../../app/core/calls/enterprise'
import { answers } from '../answers'
import { between } from '../random'
import { auditedEnterprise } from './audit'
import { miniProgramOf } from './miniPrograms'

/** What is under way between the platform and an owner, in fen. */
const settlementOf = (merchantCode: string) => ({
  merchant_withdraw: between(50_000, 900_000, `${merchantCode}withdraw`),
  merchant_waiting: between(10_000, 300_000, `${merchantCode}waiting`),
  incomeWait: between(1000, 90_000, `${merchantCode}income`),
  settled: between(1_000_000, 90_000_000, `${merchantCode}settled`),
  merchantBankCard: 1,
})

export const ownEnterpriseEndpoints = answers(enterpriseCalls, {
  settlementSum: (_, { user }) => (user.user.merchantCode ? settlementOf(user.user.merchantCode) : {}),

  merchantInfoAuditEvent: (_, { world, user }) =>
    user.user.merchantCode ? auditedEnterprise(world, user.user.merchantCode) : null,

  checkIndependentWechant({ merchantCode, route, ...rest }) {
    const program = miniProgramOf(merchantCode)
    if (!program) return null
    const id = rest.eventCode ?? rest.cardId
    return { mpId: program.mpId, page: `pages/${route}${id ? `?id=${encodeURIComponent(id)}` : ''}` }
  },
})
