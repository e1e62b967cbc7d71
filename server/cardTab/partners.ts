import { partnerCalls } from '../../app/pages/mainClerk/calls'
import { skipReview } from '../applications/cardApplications'
import { showCard, validCardsAt } from '../cards/cards'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { findEnterprise } from '../enterprises/enterprises'
import { requireOwnEnterprise } from '../enterprises/roles'

export const partnerEndpoints = answers(partnerCalls, {
  clerk_list({ filter, ...paging }, { world, user }) {
    const { code } = requireOwnEnterprise(world, user)
    const members = validCardsAt(world, code).filter(card => says(filter, card.name, card.position))
    return sliceOf(members, paging).map(card => showCard(world, card, user))
  },

  getPartnerSettings({ merchantCode }, { world }) {
    const { code, allowSee = 1 } = findEnterprise(world, merchantCode)
    return { allowSee, allowAudit: skipReview(world).has(code) ? 1 : 0 } as const
  },

  setPartnerSettings({ allowSee, allowAudit }, { world, user }) {
    const own = requireOwnEnterprise(world, user)
    if ([allowSee, allowAudit].some(value => value && !['0', '1'].includes(value))) refuse('不能修改该设置')
    if (allowSee) own.allowSee = allowSee === '1' ? 1 : 0
    if (allowAudit === '1') skipReview(world).add(own.code)
    if (allowAudit === '0') skipReview(world).delete(own.code)
    return null
  },
})
