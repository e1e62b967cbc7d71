import { get, givesList, givesNothing, givesOrNull, type Page, params, post, REMOTE_URL } from '../core/call'
import type { MessageCenterRecord, MessageTypeSetting, Notice } from '../core/types/messages'

export type MessageQuery = {
  pageIndex: number
  pageLimit: number
  /** 1 asks for permission messages, 0 for system messages. */
  permission?: 0 | 1
  /** Lists as JSON. */
  types?: string
  roles?: string
  startDT?: number
  endDT?: number
}

/**
 * The messages to delete. `type` 1 means all visitor messages; without any field all system and permission
 * messages are deleted.
 */
export type Deletion = { id?: string; ids?: string; type?: 1 }

const page = givesOrNull<Page<MessageCenterRecord>>

export const noticeCalls = {
  messagePageFilter: get(`${REMOTE_URL}/message/center/page`, params<MessageQuery>, page),
  messagePageCollectFilter: get(`${REMOTE_URL}/message/center/visitors`, params<MessageQuery>, page),
  messagesCenterRead: post(
    `${REMOTE_URL}/message/center/read`,
    params<{ permission: 0 | 1 }>,
    givesNothing,
    'reads',
  ),
  messagesCollectRead: post(`${REMOTE_URL}/message/center/visitors/read`, () => ({}), givesNothing, 'reads'),
  messageRead: post(`${REMOTE_URL}/message/center/readOne`, (id: string) => ({ id }), givesNothing, 'reads'),
  messagesCenterDelete: post(`${REMOTE_URL}/message/center/delete`, params<Deletion>, givesNothing),
  messageTypeList: get(`${REMOTE_URL}/message/type/list`, params<object>, givesList<MessageTypeSetting>),
  messageTypeStatusSet: post(
    `${REMOTE_URL}/message/type/status`,
    params<Pick<MessageTypeSetting, 'type' | 'status'>>,
    givesNothing,
  ),
}

export const noticeAllCalls = {
  noticeAllCheck: get(`${REMOTE_URL}/message/notice/check`, params<{ id: string }>, givesOrNull<Notice>),
}
