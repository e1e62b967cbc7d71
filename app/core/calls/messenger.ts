import { get, gives, givesList, givesNothing, params, post } from '../call'
import type { ImChatType, ImConversation, ImMessageRecord } from '../types/im'

/** Failure codes of the messaging service. */
export const IM_CODES = {
  notSignedIn: '201',
  wrongPassword: '202',
  noSuchUser: '204',
  muted: '215',
  unreachable: '300',
  invalidMessage: '500',
  notMember: '602',
} as const

/** The socket over which the events come, on the platform's port. */
export const MESSENGER_SOCKET = '/messenger/socket'

/** The first frame from a client. With `since`, the events after that number are sent again. */
export interface SocketHello {
  userId: string
  password: string
  since?: number
}

/** A frame from the platform. `ready` follows the missed events. */
export interface SocketFrame {
  event:
    | 'ready'
    | 'receiveMessage'
    | 'recallNoticeListening'
    | 'userJoinChatroom'
    | 'beKickedReason'
    | 'userDidJoinGroupListen'
    | 'joinGroupRequestPost'
  payload?: any
  number?: number
}

/** The code with which the platform closes a socket whose password is wrong. */
export const SOCKET_REFUSED = 4001

const conversation = (conversationId: string) => ({ conversationId })
const room = (chatroomId: string) => ({ chatroomId })

/** What the stand-in for the messaging service asks of the local platform. Nothing else calls these. */
export const messengerCalls = {
  login: post('/messenger/login', params<{ userId: string; password: string }>, givesNothing, 'reads'),
  send: post(
    '/messenger/send',
    params<{ text: string; to: string; chatType: ImChatType }>,
    gives<ImMessageRecord>,
    'reads',
  ),
  /** The newest first, beginning before the message `start`. */
  history: get(
    '/messenger/history',
    params<{ conversationId: string; start: string; count: number }>,
    givesList<ImMessageRecord>,
  ),
  conversations: get('/messenger/conversations', () => ({}), givesList<ImConversation>),
  read: post('/messenger/read', conversation, givesNothing, 'reads'),
  remove: post('/messenger/remove', conversation, givesNothing),
  recall: post('/messenger/recall', params<{ conversationId: string; messageId: string }>, givesNothing),
  /** Blocks a group's messages, or lifts the block. */
  setBlock: post('/messenger/block', params<{ conversationId: string; isBlocked: boolean }>, givesNothing),
  isBlocked: get('/messenger/blocked', conversation, gives<boolean>),
  /** Reaches the group's owner as `joinGroupRequestPost`. */
  applyToGroup: post('/messenger/group/apply', conversation, givesNothing),
  joinRoom: post('/messenger/room/join', room, givesNothing, 'reads'),
  leaveRoom: post('/messenger/room/leave', room, givesNothing, 'reads'),
}
