import { delegationCalls } from '../../app/core/calls/delegation'
import { answers } from '../core/answers'
import { showRows } from '../core/paging'
import { grants, showRight } from './delegations'
import { findEnterprise } from './enterprises'

/** In this record -1 is deregistered, and an unpaid enterprise counts as lapsed. */
const STATUSES: Record<number, number> = { 0: -1, [-1]: 0 }

/** Both lists are the session's user's, whatever id is sent. They also hold grants that do not count now. */
export const delegationEndpoints = answers(delegationCalls, {
  biz_user_merchant_permission_list_merchant: (_, { world, user }) =>
    showRows(
      grants(world).filter(grant => grant.userId === user.id),
      ({ merchantCode }) => {
        const { code, name, tagName, bgUrls, headimg, hidden, status } = findEnterprise(world, merchantCode)
        return { code, name, tagName, bgUrls, headimg, hidden, status: STATUSES[status] ?? status }
      },
    ),

  biz_user_merchant_permission_list: ({ merchantCode }, { world, user }) =>
    grants(world)
      .filter(grant => grant.userId === user.id && grant.merchantCode === merchantCode)
      .flatMap(({ rights }) => rights.map(showRight)),
})
