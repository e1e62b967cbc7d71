/** Stands in for the host application's messaging module, with the local platform as its service. */
import { AppState } from 'react-native'
import type { Answer } from '../call'
import { groupCalls } from '../calls/groups'
import { IM_CODES, messengerCalls, type SocketFrame } from '../calls/messenger'
import { emitHostEvent, type HostEventName } from '../native/hostEvents'
import type { ImClient } from '../native/im'
import { service } from '../service'
import { EventSocket } from './EventSocket'

const api = service(messengerCalls)
const { leaveGroup, ImGroupAddmembedr } = service(groupCalls)

let socket: EventSocket | undefined
let logouts = 0
/** Marking as read has no answer to wait for, so the list of conversations waits for it here. */
let marking: Promise<unknown> = Promise.resolve()

const deliver = ({ event, payload }: SocketFrame) => {
  emitHostEvent(event as HostEventName, payload)
  if (event === 'receiveMessage' && AppState.currentState === 'background')
    emitHostEvent('backgroundReceiveMessage', payload)
}

const codeOf = ({ resultCode }: Answer<unknown>) =>
  /^\d+$/.test(resultCode) ? resultCode : IM_CODES.unreachable

const report = async <T>(
  request: Promise<Answer<T>>,
  success: (data: any) => void,
  failure: (code: string) => void,
) => {
  const answer = await request
  if (answer.success) success(answer.data)
  else failure(codeOf(answer))
}

export const standIn: ImClient = {
  async imLogin(userId, password, success, failure) {
    const before = logouts
    const answer = await api.login({ userId, password })
    if (!answer.success) return failure(codeOf(answer))
    if (before !== logouts) return failure(IM_CODES.notSignedIn)
    if (socket?.userId !== userId || socket.password !== password) {
      socket?.close()
      socket = new EventSocket(userId, password, deliver)
    }
    if (await socket.open()) success()
    else failure(IM_CODES.unreachable)
  },

  logOut() {
    logouts++
    socket?.close()
    socket = undefined
  },

  isConnected: success => success(Boolean(socket?.isOpen)),

  sendMessage(text, to, chatType, success, failure) {
    if (socket?.isOpen) report(api.send({ text, to, chatType }), success, failure)
    else failure(IM_CODES.notSignedIn)
  },

  sendImg(address, to, chatType, success, failure) {
    const envelope = { type: 'image', text: address, from: socket?.userId, timestamp: Date.now() }
    standIn.sendMessage(JSON.stringify(envelope), to, chatType, success, failure)
  },

  getChatHistory: (conversationId, start, count, success, failure) =>
    report(api.history({ conversationId, start, count }), success, code =>
      code === IM_CODES.notMember ? success('error') : failure(code),
    ),

  // The platform makes a conversation with its first message.
  createConversation: (_id, _chatType, success) => success(),

  deleteConversation: (id, success, failure) => report(api.remove(id), success, failure),

  markAllMessagesAsRead(id) {
    marking = Promise.all([marking, api.read(id)]).then(() => undefined)
  },

  getAllConversations: (success, failure) =>
    report(
      marking.then(() => api.conversations()),
      success,
      failure,
    ),

  async recallRNMessageWithMessageId(conversationId, messageId, _chatType, callback) {
    const { success, message } = await api.recall({ conversationId, messageId })
    callback(success ? 'suc' : message)
  },

  recallMessage: (conversationId, messageId, success, failure) =>
    report(api.recall({ conversationId, messageId }), success, failure),

  blockGroup: (conversationId, isBlocked, success, failure) =>
    report(api.setBlock({ conversationId, isBlocked }), success, failure),

  getGroupSpecification: (groupId, success, failure) =>
    report(api.isBlocked(groupId), isBlocked => success(isBlocked ? '1' : '0'), failure),

  applyJoinToGroup: (groupId, success, failure) => report(api.applyToGroup(groupId), success, failure),

  acceptJoinApplication: (groupId, userId, success, failure) =>
    report(ImGroupAddmembedr(groupId, userId), success, failure),

  leaveGroup: (groupId, success, failure) => report(leaveGroup(groupId), success, failure),

  joinChatRoom(chatroomId, success, failure) {
    if (socket?.isOpen) report(api.joinRoom(chatroomId), success, failure)
    else failure(IM_CODES.notSignedIn)
  },

  leaveChatRoom: (chatroomId, success, failure) => report(api.leaveRoom(chatroomId), success, failure),
}
