import { groupManageCalls } from '../../app/core/calls/groups'
import { ImGroupType, MUTE_ALL_TIME } from '../../app/core/groups/groupRights'
import type { ImGroupMemberCard } from '../../app/core/types/groups'
import { cards, livingCards, showCard, validCardsAt } from '../cards/cards'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import { chosenName } from '../core/names'
import { pageOf, showRows, sliceOf } from '../core/paging'
import { listIn, recordIn, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { requireOwner } from '../enterprises/roles'
import { tell } from '../push/tell'
import { decide, showApplication } from './applications'
import { memberOf } from './contacts'
import { invite } from './invitations'
import { dropMember, enterpriseGroupOf, wasEverInEnterpriseGroup } from './membership'
import {
  findOwnGroup,
  groupApplications,
  groupFor,
  type Identity,
  mutedIn,
  rightsIn,
  type StoredGroup,
  showGroup,
} from './store'

const idsIn = (text: string | undefined) => {
  const ids = listIn(text)
  return ids?.length ? ids : refuse('请选择成员')
}

const setIdentity = (group: StoredGroup, userId: string, identity: Identity) => {
  group.identities = (group.identities ?? new Map()).set(userId, identity)
}

/** Newcomers stand with the card under which they were added, provided that it is their own. */
const admitWithCards = (
  world: World,
  group: StoredGroup,
  inviter: string,
  ids: string[],
  cardIdOf: (id: string) => unknown,
) => {
  for (const userId of invite(world, group, inviter, ids)) {
    const card = cards(world).get(String(cardIdOf(userId)))
    if (card?.userId === userId) setIdentity(group, userId, { cardId: card.id })
  }
  return null
}

export const groupManagementEndpoints = answers(groupManageCalls, {
  HuanXinImMerchantCodeGroupMembers: ({ groupId }, { world, user }) =>
    findOwnGroup(world, groupId, user.id).affiliations,

  ImGroupAddmember({ groupId, ids }, { world, user }) {
    invite(world, groupFor(world, groupId, user.id, 'invite'), user.id, idsIn(ids))
    return null
  },

  ImGroupJsonAddmember({ groupId, ids, cards: json }, { world, user }) {
    const sent = recordsIn<ImGroupMemberCard>(json)
    const cardIdOf = (userId: string) => sent.findLast(card => String(card.userId) === userId)?.cardId
    return admitWithCards(world, groupFor(world, groupId, user.id, 'invite'), user.id, idsIn(ids), cardIdOf)
  },

  postMultipleGroupsAddUsers({ groupId, users }, { world, user }) {
    const map = recordIn(users)
    const group = groupFor(world, groupId, user.id, 'invite')
    return admitWithCards(world, group, user.id, Object.keys(map), id => map[id])
  },

  ImGroupRemovemembers({ groupId, ids }, { world, user }) {
    const group = groupFor(world, groupId, user.id, 'remove')
    const leaving = idsIn(ids)
    if (!leaving.every(rightsIn(group, user.id).canRemove)) refuse('不能移除群主或管理员')
    const { name, merchantCode, affiliations } = group
    for (const userId of affiliations.filter(id => leaving.includes(id))) {
      dropMember(world, group, userId)
      tell(world, userId, 'groupRemoved', { name, merchantCode })
    }
    return null
  },

  HuanXinImGroupMuteAdd({ groupId, ids, duration }, { world, user }) {
    const group = groupFor(world, groupId, user.id, 'mute')
    if (!idsIn(ids).every(rightsIn(group, user.id).canBeMuted)) refuse('不能禁言群主或管理员')
    group.muteAllUntil = world.now() + (Number(duration) || MUTE_ALL_TIME)
    return null
  },

  // Administrators speak anyway, so freeing only them leaves the mute on.
  HuanXinImGroupMuteRemove({ groupId, ids }, { world, user }) {
    const group = groupFor(world, groupId, user.id, 'mute')
    const muted = mutedIn(world, group)
    if (!idsIn(ids).some(userId => muted.includes(userId))) return null
    group.muteAllUntil = undefined
    for (const userId of muted) tell(world, userId, 'groupSpeech', { groupId })
    return null
  },

  im_group_addGroupAdmin({ groupId, userId = '' }, { world, user }) {
    const group = groupFor(world, groupId, user.id, 'appoint')
    if (userId === group.owner || !group.affiliations.includes(userId)) refuse('请选择一个群成员')
    if (group.admins?.includes(userId)) refuse('该成员已是管理员')
    group.admins = [...(group.admins ?? []), userId]
    tell(world, userId, 'groupSpeech', { groupId })
    return null
  },

  im_group_deletGroupAdmin({ groupId, userId = '' }, { world, user }) {
    const group = groupFor(world, groupId, user.id, 'appoint')
    if (!group.admins?.includes(userId)) refuse('该成员不是管理员')
    group.admins = group.admins?.filter(id => id !== userId)
    return null
  },

  imGroupChangeNickName({ json }, { world, user }) {
    const { groupId, nickname, headimg } = recordIn(json)
    const group = findOwnGroup(world, String(groupId), user.id)
    if (typeof nickname !== 'string' || !nickname.trim()) refuse('请填写昵称')
    const former = memberOf(world, group, user.id).nickname
    const look = {
      nickname: chosenName(world, user.id, nickname, former),
      headimg: typeof headimg === 'string' ? headimg : '',
    }
    setIdentity(group, user.id, { ...group.identities?.get(user.id), look })
    return null
  },

  clerk_apply_check_listByRoleSmall: ({ merchantCodes }, { world, user }) =>
    (listIn(merchantCodes) ?? []).flatMap(code => {
      if (roleIn(world, code, user.id) === STRANGER) refuse('你不是该企业的成员')
      return validCardsAt(world, code).map(card => showCard(world, card, user))
    }),

  getMultipleGroupsClerkPage({ groupId, condition, index, limit }, { world, user }) {
    const { merchantCode, owner, affiliations } = groupFor(world, groupId, user.id, 'invite')
    const isListed = (userId: string) =>
      condition === 'never'
        ? !wasEverInEnterpriseGroup(world, owner, userId)
        : condition !== 'current' || !affiliations.includes(userId)
    const listed = validCardsAt(world, merchantCode).filter(({ userId }) => isListed(userId))
    return pageOf(listed, { index, limit }, card => showCard(world, card, user))
  },

  getMultipleGroupsMerchantGroupApplyPage({ merchantCode, status, ...paging }, { world, user }) {
    const code = merchantCode || enterpriseOwnedBy(world, user.id)?.code
    requireOwner(world, user, code)
    const statuses = listIn(status)
    const own = groupApplications(world).filter(
      one => one.merchantCode === code && (!statuses || statuses.includes(String(one.status))),
    )
    return pageOf(own.reverse(), paging, one => showApplication(world, one))
  },

  postMultipleGroupsMerchantGroupApplyAudit({ ids, status, groupId }, { world, user }) {
    const applications = idsIn(ids).map(
      id => groupApplications(world).find(one => one.id === id) ?? refuse('入群申请不存在'),
    )
    for (const { merchantCode } of applications) requireOwner(world, user, merchantCode)
    if (status !== '1' && status !== '2') refuse('状态不正确')
    const group = status === '1' ? findOwnGroup(world, groupId, user.id) : undefined
    if (group && (group.owner !== user.id || group.type !== ImGroupType.enterprise))
      refuse('只能加入自己的企业群')
    decide(world, applications, group)
    return null
  },

  getMultipleGroupsMerchantGroupList(_, { world, user }) {
    const group = enterpriseGroupOf(world, enterpriseOwnedBy(world, user.id)?.code ?? '')
    return group ? [showGroup(group)] : []
  },

  getClerkMineListByFilter({ offset, limit }, { world, user }) {
    const own = livingCards(world).filter(card => card.userId === user.id)
    return showRows(sliceOf(own, { skip: offset, limit }), card => showCard(world, card, user))
  },
})
