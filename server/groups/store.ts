import { IM_CODES } from '../../app/core/calls/messenger'
import { type GroupRights, groupRights } from '../../app/core/groups/groupRights'
import type { GroupApplyStatus, ImGroup } from '../../app/core/types/groups'
import { staffOf } from '../cards/staff'
import { refuse } from '../core/refusal'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { groupTable } from './table'

/** The card under which a member was added, and the name and portrait that he has chosen since. */
export interface Identity {
  cardId?: string
  look?: { nickname: string; headimg: string }
}

export interface StoredGroup extends ImGroup {
  owner: string
  affiliations: string[]
  admins?: string[]
  /** Until when only the owner and the administrators may speak. */
  muteAllUntil?: number
  /** By the members' ids. */
  identities?: Map<string, Identity>
}

const make = (
  world: World,
  { groupId, type, merchantCode, name, guests }: (typeof groupTable)[number],
): StoredGroup => {
  const { userId, headimg } = findEnterprise(world, merchantCode)
  const members = staffOf(world, merchantCode).filter(one =>
    type === '2' ? one.userId === userId : type === '1' || one.role > 0,
  )
  const affiliations = [...members.map(one => one.userId), ...words(guests).filter(Boolean)]
  return {
    groupId,
    name,
    headimg,
    type: Number(type) as ImGroup['type'],
    owner: userId,
    merchantCode,
    affiliations,
    verify: 0,
    maxusers: 2000,
  }
}

/** The groups of the messaging service, by their ids. */
export const groups = piece(world => new Map(groupTable.map(row => [row.groupId, make(world, row)])))

export const findGroup = (world: World, groupId = ''): StoredGroup =>
  groups(world).get(groupId) ?? refuse('无此群信息!')

/** A group, for one of its members. */
export const findOwnGroup = (world: World, groupId: string | undefined, userId: string): StoredGroup => {
  const group = groups(world).get(groupId ?? '')
  return group?.affiliations.includes(userId) ? group : refuse('你已不是该群成员', IM_CODES.notMember)
}

export const rightsIn = (group: StoredGroup, userId: string): GroupRights =>
  groupRights(group, group.admins ?? [], userId)

/** A group, for a member who has this right in it. */
export const groupFor = (
  world: World,
  groupId: string | undefined,
  userId: string,
  right: Exclude<keyof GroupRights, 'canRemove' | 'canBeMuted'>,
): StoredGroup => {
  const group = findOwnGroup(world, groupId, userId)
  return rightsIn(group, userId)[right] ? group : refuse('你没有权限进行该操作', 'permission.denied')
}

export const showGroup = ({
  admins: _admins,
  muteAllUntil: _muted,
  identities: _identities,
  ...group
}: StoredGroup): ImGroup => group

export const mutedIn = (world: World, group: StoredGroup): string[] =>
  world.now() < (group.muteAllUntil ?? 0)
    ? group.affiliations.filter(rightsIn(group, group.owner).canBeMuted)
    : []

export interface GroupApplication {
  id: string
  merchantCode: string
  clerkId: string
  userId: string
  status: GroupApplyStatus
  createdTime: number
}

/** Applications of card holders to join an enterprise's group. */
export const groupApplications = piece((): GroupApplication[] => [])

export const pendingApplications = (world: World, merchantCode: string): GroupApplication[] =>
  groupApplications(world).filter(one => one.merchantCode === merchantCode && one.status === 0)
