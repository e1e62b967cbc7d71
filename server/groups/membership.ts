/** The one way into a group and out of it. */
import { ImGroupType } from '../../app/core/groups/groupRights'
import { joinNotice } from '../../app/core/groups/groupTexts'
import { cards } from '../cards/cards'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { signal } from '../messenger/events'
import { inboxOf, openConversation } from '../messenger/inboxes'
import { blocks, post } from '../messenger/sending'
import { accountOf } from '../people/people'
import { tell } from '../push/tell'
import { memberOf } from './contacts'
import { groups, type StoredGroup } from './store'
import { enterpriseGroupIds } from './table'

export const CAPACITY = 2000

const ids = piece(() => ({ last: 200_000 }))

/** Those who have left a group, each after its id. */
const formerMembers = piece(() => new Set<string>())

export const wasEverInEnterpriseGroup = (world: World, owner: string, userId: string): boolean =>
  [...groups(world).values()].some(
    ({ type, owner: founder, groupId, affiliations }) =>
      type === ImGroupType.enterprise &&
      founder === owner &&
      (affiliations.includes(userId) || formerMembers(world).has(`${groupId} ${userId}`)),
  )

export const enterpriseGroupOf = (world: World, merchantCode: string): StoredGroup | undefined =>
  groups(world).get(enterpriseGroupIds(world).get(merchantCode) ?? '')

const linkCards = (world: World, { type, merchantCode = '' }: StoredGroup, groupId?: string) => {
  if (type !== ImGroupType.enterprise) return
  enterpriseGroupIds(world).set(merchantCode, groupId)
  for (const card of cards(world).values()) if (card.merchantCode === merchantCode) card.groupId = groupId
}

export const addGroup = (
  world: World,
  fields: Omit<StoredGroup, 'groupId' | 'affiliations'>,
): StoredGroup => {
  const groupId = String(++ids(world).last)
  const group: StoredGroup = { verify: 0, ...fields, groupId, affiliations: [fields.owner] }
  openConversation(world, group.owner, groupId)
  groups(world).set(groupId, group)
  linkCards(world, group, groupId)
  return group
}

/** Adds all or none; those who are in already are skipped. Answers the newcomers. */
export const admit = (world: World, group: StoredGroup, userIds: string[]): string[] => {
  const { groupId, owner, affiliations, maxusers = CAPACITY } = group
  const newcomers = [...new Set(userIds)].filter(userId => !affiliations.includes(userId))
  if (newcomers.some(userId => !accountOf(world, userId))) refuse('用户不存在')
  if (affiliations.length + newcomers.length > maxusers) refuse('群成员已满')
  for (const userId of newcomers) {
    openConversation(world, userId, groupId)
    affiliations.push(userId)
    signal(world, owner, { event: 'userDidJoinGroupListen', payload: { groupId, userId, owner } })
  }
  return newcomers
}

/** Whoever goes loses the conversation, his office, his card in the group and his block of it. */
export const dropMember = (world: World, group: StoredGroup, userId: string): void => {
  if (!group.affiliations.includes(userId)) return
  inboxOf(world, userId).delete(group.groupId)
  group.affiliations = group.affiliations.filter(id => id !== userId)
  group.admins = group.admins?.filter(id => id !== userId)
  group.identities?.delete(userId)
  blocks(world).delete(`${userId} ${group.groupId}`)
  formerMembers(world).add(`${group.groupId} ${userId}`)
}

/** Its members hear of it. */
export const dissolve = (world: World, group: StoredGroup): void => {
  const { affiliations, owner, name, merchantCode } = group
  for (const userId of affiliations) {
    dropMember(world, group, userId)
    if (userId !== owner) tell(world, userId, 'groupDissolved', { name, merchantCode })
  }
  groups(world).delete(group.groupId)
  linkCards(world, group)
}

/** The group goes on under another owner, and the former one leaves it. */
export const handOver = (world: World, group: StoredGroup, owner: string): void => {
  // The owner of a closed enterprise may have removed his account.
  if (!accountOf(world, owner)) return dissolve(world, group)
  const { groupId } = group
  dropMember(world, group, group.owner)
  group.owner = owner
  if (admit(world, group, [owner]).length) {
    // The clients of all members learn from this notice that somebody has come.
    const text = joinNotice([memberOf(world, group, owner)])
    const envelope = { type: 'joinGroup', text, from: owner, groupId, timestamp: world.now() }
    post(world, { from: owner, to: groupId, chatType: 1, envelope, isExt: true })
  }
}
