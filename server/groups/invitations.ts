/** Whom the members of a group can put into it. Anybody else has to apply. */
import { ImGroupType } from '../../app/core/groups/groupRights'
import { agentCodesOf } from '../agency/store'
import { cards, VALID } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { branchesOf, enterpriseOwnedBy, enterprises } from '../enterprises/enterprises'
import { admit } from './membership'
import type { StoredGroup } from './store'

/** The owners of a brand's agents. */
const agentsOf = (world: World, brand: string) =>
  agentCodesOf(world, brand).map(code => enterprises(world).get(code)?.userId)

const enterprisesOf = (world: World, userId: string) => [
  enterpriseOwnedBy(world, userId)?.code,
  ...[...cards(world).values()]
    .filter(card => card.userId === userId && card.status === VALID)
    .map(({ merchantCode }) => merchantCode),
]

/**
 * The staff of an enterprise and the owners of its branches for its own group, a brand's agents for theirs, and
 * colleagues for one of partners.
 */
const belongs = (world: World, { type, merchantCode = '' }: StoredGroup, inviter: string) => {
  if (type === ImGroupType.agents) {
    const agents = agentsOf(world, merchantCode)
    return (userId: string) => agents.includes(userId)
  }
  const isOwn = type === ImGroupType.enterprise
  const codes = isOwn ? [merchantCode] : enterprisesOf(world, inviter)
  const branches = isOwn ? branchesOf(world, merchantCode) : []
  return (userId: string) =>
    codes.some(code => roleIn(world, code, userId) !== STRANGER) ||
    branches.some(branch => branch.userId === userId)
}

/** Adds whom a member has invited, all or none. Answers the newcomers. */
export const invite = (world: World, group: StoredGroup, inviter: string, userIds: string[]): string[] => {
  const newcomers = userIds.filter(userId => !group.affiliations.includes(userId))
  if (!newcomers.every(belongs(world, group, inviter))) refuse('只能邀请本企业的成员或代理商')
  return admit(world, group, userIds)
}
