import { IM_CODES } from '../../app/core/calls/messenger'
import type { ImGroup } from '../../app/core/types/groups'
import { staffOf } from '../cards/staff'
import { refuse } from '../core/refusal'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { groupTable } from './table'

export interface StoredGroup extends ImGroup {
  owner: string
  affiliations: string[]
  admins?: string[]
  /** Until when members may not speak, by their ids. */
  mutedUntil?: Record<string, number>
}

const make = (
  world: World,
  { groupId, type, merchantCode, name, guests }: (typeof groupTable)[number],
): StoredGroup => {
  const { userId, headimg } = findEnterprise(world, merchantCode)
  const members = staffOf(world, merchantCode).filter(one => type !== '3' || one.role > 0)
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
  }
}

/** The groups of the messaging service, by their ids. */
export const groups = piece(world => new Map(groupTable.map(row => [row.groupId, make(world, row)])))

const ids = piece(() => ({ last: 200_000 }))

export const addGroup = (world: World, group: Omit<StoredGroup, 'groupId' | 'affiliations'>): string => {
  const groupId = String(++ids(world).last)
  groups(world).set(groupId, { verify: 0, ...group, groupId, affiliations: [group.owner] })
  return groupId
}

export const findGroup = (world: World, groupId = ''): StoredGroup =>
  groups(world).get(groupId) ?? refuse('无此群信息!')

/** A group, for one of its members. */
export const findOwnGroup = (world: World, groupId: string | undefined, userId: string): StoredGroup => {
  const group = groups(world).get(groupId ?? '')
  return group?.affiliations.includes(userId) ? group : refuse('你已不是该群成员', IM_CODES.notMember)
}

export const showGroup = ({ admins: _admins, mutedUntil: _muted, ...group }: StoredGroup): ImGroup => group

export const mutedIn = (world: World, { mutedUntil = {} }: StoredGroup): string[] =>
  Object.keys(mutedUntil).filter(userId => world.now() < mutedUntil[userId])

export interface GroupApplication {
  id: string
  merchantCode: string
  clerkId: string
  userId: string
  /** 0 waits, 1 agreed, 2 refused. */
  status: 0 | 1 | 2
  createdTime: number
}

/** Applications of card holders to join an enterprise's group. */
export const groupApplications = piece((): GroupApplication[] => [])
