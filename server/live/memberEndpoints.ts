import type { RoomMember } from '../../app/core/types/live'
import { memberCalls } from '../../app/liveplay/calls'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { mutedInRoom, muteInRoom } from '../messenger/chatRooms'
import { accountOf, type Person, people } from '../people/people'
import { ownRoom } from './access'
import { findRoom, roomOwnedBy } from './rooms'

const showMember = ({ id, user }: Person): RoomMember => ({
  userId: id,
  nickname: user.nickname,
  headimg: user.headimg,
})

const membersOf = (world: World, ids: Iterable<string>) =>
  [...ids].flatMap(id => accountOf(world, id) ?? []).map(showMember)

export const roomMemberEndpoints = answers(memberCalls, {
  chatroomAdminsList: ({ chatroomId }, { world }) =>
    membersOf(world, findRoom(world, chatroomId).internals.admins),

  chatroomMutesList: ({ chatroomId }, context) =>
    membersOf(context.world, mutedInRoom(context.world, ownRoom(context, chatroomId).id)),

  /** Only a whole number finds its owner: parts would let the host read it digit by digit. */
  chatroomSearchUser({ filter, ...paging }, { world, user }) {
    if (!roomOwnedBy(world, user.id)) refuse('只有主播可以操作', 'permission.denied')
    if (!filter?.trim()) return []
    const found = [...people(world).values()].filter(
      one => !one.isRemoved && (one.phone === filter.trim() || says(filter, one.user.nickname)),
    )
    return pageOf(found, paging, showMember).list
  },

  addChatroomAdmin({ chatroomId, userId = '' }, context) {
    const { owner, internals } = ownRoom(context, chatroomId)
    if (!accountOf(context.world, userId)) refuse('用户不存在')
    if (userId === owner) refuse('主播不能被设为管理员')
    if (internals.admins.has(userId)) refuse('该用户已经是管理员')
    internals.admins.add(userId)
    return null
  },

  deleteChatroomAdmin: ({ chatroomId, userId = '' }, context) =>
    ownRoom(context, chatroomId).internals.admins.delete(userId) ? null : refuse('该用户不是管理员'),

  deleteChatroomMute({ chatroomId, ids }, context) {
    const { id } = ownRoom(context, chatroomId)
    for (const userId of listIn(ids) ?? []) muteInRoom(context.world, id, userId, 0)
    return null
  },
})
