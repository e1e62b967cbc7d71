import { groupCalls } from '../../app/core/calls/groups'
import { ImGroupJoinMode, ImGroupType } from '../../app/core/groups/groupRights'
import { cards, findCard } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { holdersOf } from '../enterprises/delegations'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { CUSTOMER_SERVICE } from '../messenger/accounts'
import { apply } from './applications'
import { contactOf, memberOf } from './contacts'
import { checkedName, found } from './founding'
import { invite } from './invitations'
import { dissolve, dropMember } from './membership'
import {
  findGroup,
  findOwnGroup,
  groupFor,
  groups,
  mutedIn,
  rightsIn,
  type StoredGroup,
  showGroup,
} from './store'

const allGroups = (world: World) => groups(world).values()

/** Whoever has put people into his new group knows of it, and means another one of the same name. */
const isUnused = ({ affiliations }: StoredGroup) => affiliations.length === 1

const joinedBy = (world: World, userId: string) =>
  [...groups(world).values()].filter(group => group.affiliations.includes(userId))

/** The head store of an enterprise; one without branches is its own. */
const chainOf = (world: World, merchantCode = '') =>
  enterprises(world).get(merchantCode)?.mainStoreCode ?? merchantCode

const staffVersions = piece(() => new Map<string, { staff: string; version: number }>())

/** Rises whenever the cards of an enterprise, or what it shows of them, are found changed. */
const staffVersion = (world: World, merchantCode: string) => {
  const { allowSee, status } = findEnterprise(world, merchantCode)
  const own = [...cards(world).values()].filter(card => card.merchantCode === merchantCode)
  // A visit raises a card's heat, and is no reason to fetch the list again.
  const managers = holdersOf(world, merchantCode, 'cards')
  const staff = JSON.stringify([allowSee, status, managers, own.map(card => ({ ...card, hot: 0 }))])
  const known = staffVersions(world).get(merchantCode)
  if (known?.staff === staff) return known.version
  const version = Math.max(world.now(), (known?.version ?? 0) + 1)
  staffVersions(world).set(merchantCode, { staff, version })
  return version
}

export const groupEndpoints = answers(groupCalls, {
  // Of the members, an outsider learns only the owner.
  HuanXinImGroupInfo({ groupId }, { world, visitor }) {
    const group = findGroup(world, groupId)
    const isMember = group.affiliations.includes(visitor?.id ?? '')
    return { ...showGroup(group), affiliations: isMember ? group.affiliations : [group.owner] }
  },

  huanXinImGroupJoinedgroups: (_, { world, user }) => joinedBy(world, user.id).map(showGroup),

  getMultipleGroupsUserInGroupList: ({ owner }, { world, user }) =>
    joinedBy(world, user.id)
      .filter(group => group.owner === owner)
      .map(showGroup),

  huanXinImForwardGroupJoinedgroups({ keyword, type, groupId }, { world, user }) {
    const chain = groupId && chainOf(world, findOwnGroup(world, groupId, user.id).merchantCode)
    return joinedBy(world, user.id)
      .filter(group => says(keyword, group.name) && (!type || group.type === Number(type)))
      .filter(
        group =>
          !groupId || (group.type === ImGroupType.enterprise && chainOf(world, group.merchantCode) === chain),
      )
      .map(({ groupId: id, name, headimg, merchantCode = '' }) => {
        const mName = enterprises(world).get(merchantCode)?.name ?? ''
        return { id, groupId: id, name, headimg, mCode: merchantCode, mName }
      })
  },

  huanXinImGroupCreate: once(
    allGroups,
    ({ json }, { world, user }) => found(world, user.id, recordIn(json)),
    isUnused,
  ),

  postMultipleGroupsCreate: once(
    allGroups,
    (request, { world, user }) => found(world, user.id, request, request.merchantCode),
    isUnused,
  ),

  ImGroupDelete({ groupId }, { world, user }) {
    dissolve(world, groupFor(world, groupId, user.id, 'dissolve'))
    return null
  },

  HuanXinImGroupMembers: ({ groupId }, { world, user }) => findOwnGroup(world, groupId, user.id).affiliations,

  HuanXinImGroupMembersList({ groupId }, { world, user }) {
    const group = findOwnGroup(world, groupId, user.id)
    return group.affiliations.map(userId => {
      const { nickname, headimg } = memberOf(world, group, userId)
      return { ...contactOf(world, userId), nickname, headimg }
    })
  },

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
    const isOpenToHim =
      group.type === ImGroupType.enterprise &&
      group.verify === ImGroupJoinMode.automatic &&
      roleIn(world, group.merchantCode, user.id) !== STRANGER
    if (!rightsIn(group, user.id).invite && !(userId === user.id && isOpenToHim)) refuse('入群需要群主同意')
    invite(world, group, user.id, [userId])
    return null
  },

  postMultipleGroupsMerchantGroupApplyAdd({ merchantCode = '', clerkId }, { world, user }) {
    apply(world, merchantCode, user.id, findCard(world, clerkId))
    return null
  },

  leaveGroup({ groupId }, { world, user }) {
    const group = findGroup(world, groupId)
    if (group.owner === user.id) refuse('群主不能退出群聊')
    dropMember(world, group, user.id)
    return null
  },

  HuanXinImGroupUpdate({ groupId, name, headimg, description, verify }, { world, user }) {
    const group = groupFor(world, groupId, user.id, 'rename')
    group.name = checkedName(world, group.owner, name, group.name)
    if (group.owner === user.id) Object.assign(group, { headimg, description })
    if (verify && rightsIn(group, user.id).setJoinMode) group.verify = verify === '1' ? 1 : 0
    return null
  },
})
