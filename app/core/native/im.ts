import { IM_CODES } from '../calls/messenger'
import { isCurrent, sessionNumber } from '../session'
import type { ImChatType, ImConversation, ImMessageRecord } from '../types/im'
import { hostModule } from './hostModule'
import { sharedCode } from './sharedCode'

type Done<T = void> = (value: T) => void
/** Gets one of `IM_CODES`, or another code of the messaging service. */
type Failed = (code: string) => void

/** The messaging service, as the host application's `OpenNativeModule` offers it. Every callback runs once. */
export interface ImClient {
  imLogin(userId: string, password: string, success: Done, failure: Failed): void
  logOut(): void
  isConnected(success: Done<boolean>, failure: Failed): void
  sendMessage(
    text: string,
    id: string,
    chatType: ImChatType,
    success: Done<ImMessageRecord>,
    failure: Failed,
  ): void
  sendImg(
    address: string,
    id: string,
    chatType: ImChatType,
    success: Done<ImMessageRecord>,
    failure: Failed,
  ): void
  /** The newest first, beginning before `startId`; "error" when there is no list. */
  getChatHistory(
    id: string,
    startId: string,
    count: number,
    success: Done<ImMessageRecord[] | 'error'>,
    failure: Failed,
  ): void
  createConversation(id: string, chatType: ImChatType, success: Done, failure: Failed): void
  deleteConversation(id: string, success: Done, failure: Failed): void
  markAllMessagesAsRead(id: string, chatType: ImChatType): void
  getAllConversations(success: Done<ImConversation[]>, failure: Failed): void
  /** Answers "suc", or the reason. */
  recallRNMessageWithMessageId(
    id: string,
    messageId: string,
    chatType: ImChatType,
    callback: Done<string>,
  ): void
  recallMessage(id: string, messageId: string, success: Done, failure: Failed): void
  /** Blocks the group's messages, or lifts the block. */
  blockGroup(groupId: string, isBlocked: boolean, success: Done, failure: Failed): void
  /** Answers "1" while the group's messages are blocked. */
  getGroupSpecification(groupId: string, success: Done<string>, failure: Failed): void
  applyJoinToGroup(groupId: string, success: Done, failure: Failed): void
  acceptJoinApplication(groupId: string, userId: string, success: Done, failure: Failed): void
  leaveGroup(groupId: string, success: Done, failure: Failed): void
  joinChatRoom(chatroomId: string, success: Done, failure: Failed): void
  leaveChatRoom(chatroomId: string, success: Done, failure: Failed): void
}

let standIn: Promise<ImClient> | undefined

const loadStandIn = () => {
  standIn ??= sharedCode()
    .then(() => import('../messenger/standIn'))
    .then(loaded => loaded.standIn)
  return standIn
}

/**
 * Fetches the stand-in's code with the first call. The call's last callback is told when the code cannot be
 * had, or when the user has signed out while it was on its way.
 */
const lazyStandIn = new Proxy({} as ImClient, {
  get:
    (_, method: keyof ImClient) =>
    (...args: any[]) => {
      if (method === 'logOut' && !standIn) return
      const session = sessionNumber()
      const fail = args.findLast(arg => typeof arg === 'function')
      loadStandIn().then(
        client => {
          if (method === 'logOut' || isCurrent(session)) (client[method] as (...all: any[]) => void)(...args)
          else fail?.(IM_CODES.notSignedIn)
        },
        () => {
          standIn = undefined
          fail?.(IM_CODES.unreachable)
        },
      )
    },
})

const client = hostModule<ImClient>('OpenNativeModule', lazyStandIn)

/** Milliseconds after which a call without an answer has failed. */
const PATIENCE = 30_000

/** A method of the host application. Its name is part of the type, so that none stands for another of the same form. */
type Method<Name extends keyof ImClient> = ImClient[Name] & { hostName?: Name }

/** The members of `imNative`, each with the host's method that belongs to its name. */
type Members = {
  [Name in keyof ImClient as Name extends `im${string}` | `recall${string}`
    ? Name
    : `im${Capitalize<Name>}`]: Method<Name>
}

/**
 * A method that answers once, even if the host application never does. Its last callback is told of the failure, so
 * that nothing waits for ever. An answer that comes later is dropped.
 */
const answered = <Name extends keyof ImClient>(name: Name): Method<Name> => {
  const call = client[name] as (...args: unknown[]) => void
  return ((...args: unknown[]) => {
    let isOpen = true
    const once = (callback: (...answer: unknown[]) => void) => (answer: unknown) => {
      if (!isOpen) return
      isOpen = false
      clearTimeout(timer)
      callback(answer)
    }
    const guarded = args.map(arg => (typeof arg === 'function' ? once(arg as () => void) : arg))
    const fail = guarded.at(-1) as (code: string) => void
    const timer = setTimeout(() => fail(IM_CODES.unreachable), PATIENCE)
    call(...guarded)
  }) as Method<Name>
}

export const imNative = {
  imLogin: answered('imLogin'),
  imLogOut: client.logOut,
  imIsConnected: answered('isConnected'),
  imSendMessage: answered('sendMessage'),
  imSendImg: answered('sendImg'),
  imGetChatHistory: answered('getChatHistory'),
  imCreateConversation: answered('createConversation'),
  imDeleteConversation: answered('deleteConversation'),
  imMarkAllMessagesAsRead: client.markAllMessagesAsRead,
  imGetAllConversations: answered('getAllConversations'),
  recallRNMessageWithMessageId: answered('recallRNMessageWithMessageId'),
  recallMessage: answered('recallMessage'),
  imBlockGroup: answered('blockGroup'),
  imGetGroupSpecification: answered('getGroupSpecification'),
  imApplyJoinToGroup: answered('applyJoinToGroup'),
  imAcceptJoinApplication: answered('acceptJoinApplication'),
  imLeaveGroup: answered('leaveGroup'),
  imJoinChatRoom: answered('joinChatRoom'),
  imLeaveChatRoom: answered('leaveChatRoom'),
} satisfies Members

/** Whether somebody is signed in. A host application that cannot tell is taken for one where nobody is. */
export const isSignedIn = (): Promise<boolean> =>
  new Promise<boolean>(done => imNative.imIsConnected(done, () => done(false))).catch(() => false)
