import { cardApplicationCalls } from '../../app/core/calls/cardApplications'
import { apply, isOfferedTo } from '../agency/lifecycle'
import { openAgency } from '../agency/store'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { requireOwnEnterprise, requireRight } from '../enterprises/roles'
import { goodsStore } from '../goods/store'
import {
  applyForCard,
  decideApplication,
  findApplication,
  showApplication,
  waitingApplications,
} from './cardApplications'

const list = (world: World, merchantCode: string | undefined, paging: { skip?: string; limit?: string }) =>
  sliceOf(waitingApplications(world, merchantCode), paging).map(one => showApplication(world, one))

const decide =
  (isAccepted: boolean) =>
  ({ id }: { id?: string }, { world, user }: Context) => {
    const application = findApplication(world, id)
    requireRight(world, user, application.merchantCode, 'cards')
    decideApplication(world, application, isAccepted)
    return null
  }

export const cardApplicationEndpoints = answers(cardApplicationCalls, {
  clerk_apply_list: (paging, { world, user }) => list(world, enterpriseOwnedBy(world, user.id)?.code, paging),
  clerk_apply_list_permission({ permissionCode, ...paging }, { world, user }) {
    requireRight(world, user, permissionCode, 'cards')
    return list(world, permissionCode, paging)
  },
  clerk_apply_count: (_, { world, user }) => ({
    count: waitingApplications(world, enterpriseOwnedBy(world, user.id)?.code).length,
  }),
  clerk_apply_agree: decide(true),
  clerk_apply_disagree: decide(false),
})

export const applicationControls: Record<string, Control> = {
  /** {userId, merchantCode} */
  cardApply: ({ userId, merchantCode }, world) => applyForCard(world, userId, merchantCode),
  /** {userId, merchantCode, accepted} */
  decideCard({ userId, merchantCode, accepted }, world) {
    const application = waitingApplications(world, merchantCode).find(one => one.userId === userId)
    decideApplication(world, application ?? refuse('no such application'), Boolean(accepted))
  },
  /** {kind: 'card' | 'agency', userId, merchantCode} */
  apply({ kind, userId, merchantCode }, world) {
    if (kind === 'card') return applyForCard(world, userId, merchantCode)
    if (kind !== 'agency') refuse('kind is card or agency')
    const { code } = requireOwnEnterprise(world, { id: userId })
    const source = [...goodsStore(world).sources.values()].find(
      one =>
        one.storeCode === merchantCode && isOfferedTo(world, one, code) && !openAgency(world, code, one.code),
    )
    apply(world, code, [source ?? refuse(`${merchantCode} has no source left for ${code}`)])
  },
}
