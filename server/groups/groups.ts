import { groupCalls } from '../../app/core/calls/groups'
import type { ChatEntry } from '../../app/core/calls/userData'
import type { ImUser } from '../../app/core/types/card'
import type { ImGroup } from '../../app/core/types/groups'
import { staffOf } from '../cards/staff'
import { answers } from '../core/answers'
import { recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { enterpriseOwnedBy, findEnterprise } from '../enterprises/enterprises'
import { people } from '../people/people'
import { groupTable } from './table'

const make = (world: World, { groupId, type, merchantCode, name }: (typeof groupTable)[number]): ImGroup => {
  const { userId, headimg } = findEnterprise(world, merchantCode)
  const members = staffOf(world, merchantCode).filter(one => type !== '3' || one.role > 0)
  const affiliations = members.map(one => one.userId)
  return {
    groupId,
    name,
    headimg,
    type: Number(type) as ImGroup['type'],
    owner: userId,
    affiliations,
    verify: 0,
  }
}

/** The groups of the messaging service, by their ids. */
export const groups = piece(world => new Map(groupTable.map(row => [row.groupId, make(world, row)])))

const find = (world: World, groupId = ''): ImGroup => groups(world).get(groupId) ?? refuse('无此群信息!')

const contactOf = (world: World, userId = ''): ImUser => {
  const person = people(world).get(userId) ?? refuse('用户不存在')
  const { nickname, headimg, code } = person.user
  const {
    code: merchantCode = '',
    name = '',
    merchantType = '',
    phone = '',
  } = enterpriseOwnedBy(world, userId) ?? {}
  const enterprise = { merchantCode, merchantName: name, merchantType, merchantPhone: phone }
  return { userId, nickname, headimg, code, ...enterprise }
}

interface Conversation {
  id: string
  /** 0 with a person, 1 in a group. */
  type: number
}

/** What lists of conversations show of the other sides; unknown ones are left out. */
export const chatEntries = (world: World, conversations: Partial<Conversation>[]): ChatEntry[] =>
  conversations.flatMap(({ id, type }): ChatEntry | ChatEntry[] => {
    const key = String(id)
    if (type === 1) return groups(world).get(key) ?? []
    return people(world).has(key) ? contactOf(world, key) : []
  })

export const groupEndpoints = answers(groupCalls, {
  HuanXinImGroupInfo: ({ groupId }, { world }) => find(world, groupId),

  huanXinImGroupJoinedgroups: (_, { world, user }) =>
    [...groups(world).values()].filter(group => group.affiliations?.includes(user.id)),

  huanXinImGroupCreate({ json }, { world, user }) {
    const { groupname, headimg, type } = recordIn(json)
    if (typeof groupname !== 'string' || !groupname.trim()) refuse('请填写群名称')
    const groupId = String(200_000 + groups(world).size)
    const group = { groupId, name: groupname, headimg, type, owner: user.id, affiliations: [user.id] }
    groups(world).set(groupId, { ...group, verify: 0 })
    return { groupId }
  },

  HuanXinImGroupMembersList: ({ groupId }, { world }) =>
    find(world, groupId).affiliations!.map(userId => contactOf(world, userId)),

  HuanXinImUserInfo: ({ userId }, { world }) => contactOf(world, userId),

  ImGroupAddmembedr({ groupId, userId = '' }, { world, user }) {
    const group = find(world, groupId)
    if (userId !== user.id && group.owner !== user.id) refuse('只有群主可以添加成员')
    if (!group.affiliations!.includes(userId)) group.affiliations!.push(userId)
    return null
  },

  leaveGroup({ groupId }, { world, user }) {
    const group = find(world, groupId)
    if (group.owner === user.id) refuse('群主不能退出群聊')
    group.affiliations = group.affiliations!.filter(id => id !== user.id)
    return null
  },

  HuanXinImGroupUpdate({ groupId, name = '', headimg, description, verify }, { world, user }) {
    const group = find(world, groupId)
    if (group.owner !== user.id) refuse('只有群主可以修改群信息')
    if (!name.trim()) refuse('请填写群名称')
    Object.assign(group, { name, headimg, description, verify: Number(verify) })
    return null
  },
})
