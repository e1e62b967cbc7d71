/** The calls of the messaging service that chats use, as promises. */
import { IM_CODES } from '../calls/messenger'
import { emit } from '../events'
import { loginIm, recoverImAccount } from '../im'
import { files } from '../native/files'
import { imNative } from '../native/im'
import { load, saves } from '../state'
import { configureStore, imSession } from '../store'
import { toast } from '../toast'
import type { ImChatType, ImMessageEnvelope, ImMessageRecord } from '../types/im'
import { parseTheMessage } from './envelope'
import { keptHistoryKey, unsentKey } from './keptKeys'

/** How many messages a chat opens with. */
export const FIRST_PAGE = 15
const WHOLE_HISTORY = 10_000
/** How many of the newest messages are searched for one whose answer was lost. */
const SEARCHED = 500
/** The states of a message that is being sent or has failed. */
const UNSENT = ['1', '3']

/** The service may write the id of a message as a number. */
const sentRecord = (record?: ImMessageRecord | null): ImMessageRecord => ({
  ...record,
  messageId: record?.messageId ? String(record.messageId) : undefined,
})

const REFUSALS: Record<string, string> = {
  [IM_CODES.noSuchUser]: '对方账户已注销',
  [IM_CODES.muted]: '你已被禁言',
  [IM_CODES.notMember]: '你已不在该群中',
}

/** Answers the sent record, or false. `onRefused` gets the reason if the service names one. */
export const sendaMessage = (
  json: string,
  id: string,
  chatType: ImChatType,
  onRefused?: (reason: string) => void,
) =>
  new Promise<ImMessageRecord | false>(done =>
    imNative.imSendMessage(
      json,
      id,
      chatType,
      record => {
        const sent = sentRecord(record)
        emit('messageSent', { id, record: { messageId: sent.messageId, text: json } })
        done(sent)
      },
      code => {
        // This message stays unsent, but the next one may find the messenger signed in again.
        if (String(code) === IM_CODES.notSignedIn) loginIm()
        if (REFUSALS[code]) onRefused?.(REFUSALS[code])
        done(false)
      },
    ),
  )

export type HistoryPage = { type: 'data'; list: ImMessageRecord[] } | { type: 'empty' } | { type: 'failure' }

/** The messages before `startId`, the newest first. */
export const getsTheMessageHistory = (id: string, startId: string, count: number, _chatType: ImChatType) =>
  new Promise<HistoryPage>(done =>
    imNative.imGetChatHistory(
      id,
      startId,
      count,
      list => done(Array.isArray(list) && list.length ? { type: 'data', list } : { type: 'empty' }),
      () => done({ type: 'failure' }),
    ),
  )

/**
 * Looks for a message of the user's own that was reported as failed: it may have arrived, and only the answer was
 * lost. Null means that the history cannot be had.
 */
export const findArrived = async (
  { from, timestamp }: ImMessageEnvelope,
  id: string,
  chatType: ImChatType,
): Promise<ImMessageRecord | undefined | null> => {
  const page = await getsTheMessageHistory(id, '', SEARCHED, chatType)
  if (page.type === 'failure') return null
  const records = page.type === 'data' ? page.list : []
  return records.find(record => {
    const envelope = parseTheMessage(record)
    return (
      envelope?.from === from && envelope?.timestamp === timestamp && !UNSENT.includes(String(record.status))
    )
  })
}

/** The addresses of a conversation's pictures, the oldest first. */
export const getAllMessageImageHistory = async (id: string, chatType: ImChatType) => {
  const page = await getsTheMessageHistory(id, '', WHOLE_HISTORY, chatType)
  const envelopes = page.type === 'data' ? page.list.map(parseTheMessage).reverse() : []
  return envelopes.flatMap((one): string[] =>
    one?.type === 'image' && typeof one.text === 'string' ? [one.text] : [],
  )
}

export const markAllMessagesAsRead = (id: string, chatType: ImChatType): void => {
  imNative.imMarkAllMessagesAsRead(id, chatType)
  emit('MessageCallbackRefresh')
}

/** Answers "suc", or why the message stays. */
export const recallRNMessageWithMessageId = (id: string, messageId: string, chatType: ImChatType) =>
  new Promise<string>(done =>
    imNative.recallRNMessageWithMessageId(id, messageId, chatType, reason =>
      done(reason === IM_CODES.unreachable ? '网络请求失败' : reason),
    ),
  )

/** Opens a conversation and marks it read. Answers its newest messages, the newest first. */
export const createaMessageSession = (id: string, chatType: ImChatType) =>
  new Promise<ImMessageRecord[]>(done => {
    const fail = (text: string) => (code: string) => {
      toast(text + code)
      recoverImAccount()
      done([])
    }
    const opened = () => {
      markAllMessagesAsRead(id, chatType)
      imNative.imGetChatHistory(
        id,
        '',
        FIRST_PAGE,
        list => done(Array.isArray(list) ? list : []),
        fail('获取不到记录，错误码：'),
      )
    }
    imNative.imCreateConversation(id, chatType, opened, fail('加载失败，错误码：'))
  })

/** Whether the user gets no messages of a group on this phone. */
export const isGroupBlocked = (groupId: string): Promise<boolean> =>
  new Promise(done =>
    imNative.imGetGroupSpecification(
      groupId,
      state => done(String(state) === '1'),
      () => done(false),
    ),
  )

/** Blocks a group's messages, or lifts the block. Answers whether that worked. */
export const blockGroup = (groupId: string, isBlocked: boolean): Promise<boolean> =>
  new Promise(done =>
    imNative.imBlockGroup(
      groupId,
      isBlocked,
      () => done(true),
      () => done(false),
    ),
  )

/** Removes a conversation with its history, for this user alone. Answers whether it is gone. */
export const deleteConversation = async (id: string): Promise<boolean> => {
  const isGone = await new Promise<boolean>(done =>
    imNative.imDeleteConversation(
      id,
      () => done(true),
      () => done(false),
    ),
  )
  if (!isGone) return false
  const { getState, dispatch } = configureStore()
  dispatch(imSession(getState().ImSessionReducer.filter(({ userId }) => userId !== id)))
  for (const { localFile } of (await load(unsentKey(id))) ?? []) if (localFile) files.forget(localFile)
  await saves([
    [keptHistoryKey(id), null],
    [unsentKey(id), null],
  ])
  emit('MessageCallbackRefresh')
  return true
}
