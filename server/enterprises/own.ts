import { enterpriseCalls } from '../../app/core/calls/enterprise'
import { answers } from '../core/answers'
import { settlementSumOf } from '../wallet/sums'
import { auditedEnterprise } from './audit'
import { enterpriseOwnedBy } from './enterprises'
import { miniProgramOf } from './miniPrograms'

export const ownEnterpriseEndpoints = answers(enterpriseCalls, {
  settlementSum: (_, { world, user }) => settlementSumOf(world, user.id),

  merchantInfoAuditEvent(_, { world, user }) {
    const own = enterpriseOwnedBy(world, user.id)
    return own ? auditedEnterprise(world, own.code) : null
  },

  checkIndependentWechant({ merchantCode, route, ...rest }) {
    const program = miniProgramOf(merchantCode)
    if (!program) return null
    const id = rest.eventCode ?? rest.cardId
    return { mpId: program.mpId, page: `pages/${route}${id ? `?id=${encodeURIComponent(id)}` : ''}` }
  },
})
