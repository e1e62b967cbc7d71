import { IM_CODES, messengerCalls } from '../../app/core/calls/messenger'
import { answers } from '../core/answers'
import { withoutOrigin } from '../core/origin'
import { recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import { requestToJoin } from '../groups/applications'
import { findOwnGroup } from '../groups/store'
import { isAdmitted } from '../live/access'
import { liveRooms } from '../live/rooms'
import { isRightPassword } from './accounts'
import { joinRoom, leaveRoom, sayInRoom } from './chatRooms'
import { cutOff } from './events'
import { conversationsOf, inboxOf, showMessage } from './inboxes'
import { blocks, recall, send } from './sending'

export const messengerEndpoints = answers(messengerCalls, {
  login: ({ userId, password }, { world, user }) =>
    userId === user.id && isRightPassword(world, userId, password)
      ? null
      : refuse('密码错误', IM_CODES.wrongPassword),

  send({ text = '', to = '', chatType }, { world, user, origin }) {
    if (cutOff(world).has(user.id)) refuse('未登录', IM_CODES.notSignedIn)
    const json = withoutOrigin(text, origin)
    if (chatType === '2') return { messageId: sayInRoom(world, to, user.id, json), text }
    return showMessage(send(world, user.id, to, chatType === '1' ? 1 : 0, recordIn(json)))
  },

  history({ conversationId = '', start, count }, { world, user }) {
    const { type, messages = [] } = inboxOf(world, user.id).get(conversationId) ?? {}
    if (type === 1) findOwnGroup(world, conversationId, user.id)
    // By comparing ids, a start that was recalled meanwhile still marks its place.
    const older = start ? messages.filter(({ id }) => Number(id) < Number(start)) : messages
    return older
      .slice(-Math.max(1, Number(count) || 1))
      .reverse()
      .map(showMessage)
  },

  conversations: (_, { world, user }) => conversationsOf(world, user.id),

  read({ conversationId = '' }, { world, user }) {
    inboxOf(world, user.id).get(conversationId)?.unread.clear()
    return null
  },

  remove({ conversationId = '' }, { world, user }) {
    inboxOf(world, user.id).delete(conversationId)
    return null
  },

  recall({ conversationId = '', messageId = '' }, { world, user }) {
    recall(world, user.id, conversationId, messageId)
    return null
  },

  setBlock({ conversationId, isBlocked }, { world, user }) {
    const block = `${user.id} ${findOwnGroup(world, conversationId, user.id).groupId}`
    if (isBlocked === 'true') blocks(world).add(block)
    else blocks(world).delete(block)
    return null
  },

  isBlocked: ({ conversationId }, { world, user }) => blocks(world).has(`${user.id} ${conversationId}`),

  applyToGroup({ conversationId }, { world, user }) {
    requestToJoin(world, conversationId, user.id)
    return null
  },

  joinRoom({ chatroomId = '' }, { world, user }) {
    const room = liveRooms(world).get(chatroomId)
    if (room && !isAdmitted(room, user.id)) refuse('请先输入房间密码', IM_CODES.notMember)
    joinRoom(world, chatroomId, user.id)
    return null
  },

  leaveRoom({ chatroomId = '' }, { world, user }) {
    leaveRoom(world, chatroomId, user.id)
    return null
  },
})
