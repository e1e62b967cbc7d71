import { groupCalls } from '../../app/core/calls/groups'
import type { ImGroup } from '../../app/core/types/groups'
import { cards, findCard } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { pageOf } from '../core/paging'
import { recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { enterpriseOwnedBy, enterprises, findEnterprise } from '../enterprises/enterprises'
import { CUSTOMER_SERVICE } from '../messenger/accounts'
import { signal } from '../messenger/events'
import { inboxOf } from '../messenger/inboxes'
import { people } from '../people/people'
import { contactOf, memberOf } from './contacts'
import { addGroup, findGroup, findOwnGroup, groupApplications, groups, mutedIn, showGroup } from './store'

const joinedBy = (world: World, userId: string) =>
  [...groups(world).values()].filter(group => group.affiliations.includes(userId))

const checkedName = (name: unknown) =>
  typeof name === 'string' && name.trim() ? name : refuse('请填写群名称')

const typeOf = (type: unknown) =>
  [1, 2, 3].includes(Number(type)) ? (Number(type) as ImGroup['type']) : refuse('群类型不正确')

/** The head store of an enterprise; one without branches is its own. */
const chainOf = (world: World, merchantCode = '') =>
  enterprises(world).get(merchantCode)?.mainStoreCode ?? merchantCode

const staffVersions = piece(() => new Map<string, { staff: string; version: number }>())

/** Rises whenever the cards of an enterprise are found changed. */
const staffVersion = (world: World, merchantCode: string) => {
  const staff = JSON.stringify(
    [...cards(world).values()]
      .filter(card => card.merchantCode === merchantCode)
      .map(card => [card.id, card.status, card.name, card.headimg]),
  )
  const known = staffVersions(world).get(merchantCode)
  if (known?.staff === staff) return known.version
  const version = Math.max(world.now(), (known?.version ?? 0) + 1)
  staffVersions(world).set(merchantCode, { staff, version })
  return version
}

export const groupEndpoints = answers(groupCalls, {
  HuanXinImGroupInfo: ({ groupId }, { world }) => showGroup(findGroup(world, groupId)),

  huanXinImGroupJoinedgroups: (_, { world, user }) => joinedBy(world, user.id).map(showGroup),

  getMultipleGroupsUserInGroupList: ({ owner }, { world, user }) =>
    joinedBy(world, user.id)
      .filter(group => group.owner === owner && group.type === 1)
      .map(showGroup),

  huanXinImForwardGroupJoinedgroups({ keyword, type, groupId }, { world, user }) {
    const chain = groupId && chainOf(world, findOwnGroup(world, groupId, user.id).merchantCode)
    return joinedBy(world, user.id)
      .filter(group => says(keyword, group.name) && (!type || group.type === Number(type)))
      .filter(group => !groupId || (group.type === 1 && chainOf(world, group.merchantCode) === chain))
      .map(({ groupId: id, name, headimg, merchantCode = '' }) => {
        const mName = enterprises(world).get(merchantCode)?.name ?? ''
        return { id, groupId: id, name, headimg, mCode: merchantCode, mName }
      })
  },

  huanXinImGroupCreate({ json }, { world, user }) {
    const { groupname, headimg, type } = recordIn(json)
    const merchantCode = enterpriseOwnedBy(world, user.id)?.code
    return {
      groupId: addGroup(world, { name: checkedName(groupname), headimg, type, owner: user.id, merchantCode }),
    }
  },

  postMultipleGroupsCreate({ groupname, headimg, type, merchantCode, desc, maxusers }, { world, user }) {
    const isOwner = findEnterprise(world, merchantCode).userId === user.id
    const holdsCard = roleIn(world, merchantCode, user.id) !== STRANGER
    if (!isOwner && !(typeOf(type) === 3 && holdsCard)) refuse('只有企业主可以创建该群')
    const group = {
      name: checkedName(groupname),
      headimg,
      type: typeOf(type),
      merchantCode,
      description: desc,
    }
    return addGroup(world, { ...group, maxusers: Number(maxusers) || undefined, owner: user.id })
  },

  ImGroupDelete({ groupId = '' }, { world, user }) {
    const group = findGroup(world, groupId)
    if (group.owner !== user.id) refuse('只有群主可以解散群聊')
    for (const userId of group.affiliations) inboxOf(world, userId).delete(groupId)
    groups(world).delete(groupId)
    return null
  },

  HuanXinImGroupMembers: ({ groupId }, { world, user }) => findOwnGroup(world, groupId, user.id).affiliations,

  HuanXinImGroupMembersList: ({ groupId }, { world, user }) =>
    findOwnGroup(world, groupId, user.id).affiliations.map(userId => contactOf(world, userId)),

  getMultipleGroupsGroupUserPage({ groupId, ...paging }, { world, user }) {
    const group = findOwnGroup(world, groupId, user.id)
    return pageOf(
      group.affiliations.map(userId => memberOf(world, group, userId)),
      paging,
    )
  },

  HuanXinImGroupMuteList: ({ groupId }, { world, user }) =>
    mutedIn(world, findOwnGroup(world, groupId, user.id)),

  im_group_groupAdmins: ({ groupId }, { world, user }) =>
    (findOwnGroup(world, groupId, user.id).admins ?? []).map(userId => ({ userId })),

  redis_version: ({ key = '' }, { world }) =>
    staffVersion(world, findEnterprise(world, key.split(':').at(-1)).code),

  HuanXinImUserInfo: ({ userId }, { world }) => contactOf(world, userId),

  HuanXinImUserGetCSID: () => ({ newId: CUSTOMER_SERVICE }),

  ImGroupAddmembedr({ groupId, userId = '' }, { world, user }) {
    const group = findGroup(world, groupId)
    const { owner, affiliations } = group
    if (userId !== user.id && owner !== user.id) refuse('只有群主可以添加成员')
    if (!people(world).has(userId)) refuse('用户不存在')
    if (affiliations.includes(userId)) return null
    affiliations.push(userId)
    signal(world, owner, { event: 'userDidJoinGroupListen', payload: { groupId, userId, owner } })
    return null
  },

  postMultipleGroupsMerchantGroupApplyAdd({ merchantCode = '', clerkId = '' }, { world, user }) {
    const { code } = findEnterprise(world, merchantCode)
    findCard(world, clerkId)
    const all = groupApplications(world)
    if (all.some(one => one.userId === user.id && one.merchantCode === code && one.status === 0))
      refuse('已提交申请，请等待群主审核')
    all.push({
      id: String(all.length + 1),
      merchantCode,
      clerkId,
      userId: user.id,
      status: 0,
      createdTime: world.now(),
    })
    return null
  },

  leaveGroup({ groupId }, { world, user }) {
    const group = findGroup(world, groupId)
    if (group.owner === user.id) refuse('群主不能退出群聊')
    group.affiliations = group.affiliations.filter(id => id !== user.id)
    inboxOf(world, user.id).delete(group.groupId)
    return null
  },

  HuanXinImGroupUpdate({ groupId, name, headimg, description, verify }, { world, user }) {
    const group = findGroup(world, groupId)
    if (group.owner !== user.id) refuse('只有群主可以修改群信息')
    Object.assign(group, { name: checkedName(name), headimg, description, verify: Number(verify) })
    return null
  },
})
