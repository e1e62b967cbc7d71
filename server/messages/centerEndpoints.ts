import { MESSAGE_CATEGORIES, type MessageCenterRecord } from '../../app/core/types/messages'
import { type MessageQuery, noticeCalls } from '../../app/notice/calls'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { among } from '../core/filters'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { people } from '../people/people'
import { tell } from '../push/tell'
import {
  type Box,
  categoriesOf,
  messageStore,
  messagesOf,
  mutedCategories,
  type StoredMessage,
} from './store'

const boxOf = (permission: unknown): Box => (Number(permission) ? 'permission' : 'system')

const showMessage = ({ userId, box, role, ...record }: StoredMessage): MessageCenterRecord => record

const page = (query: Received<MessageQuery>, { world, user }: Context, box: Box) => {
  const { types, roles, startDT, endDT } = query
  const isWanted = (one: StoredMessage) =>
    (box === 'visitor' ? [one.type] : categoriesOf(one)).some(type => among(types, type)) &&
    among(roles, one.role) &&
    !(startDT && one.createdTime < Number(startDT)) &&
    !(endDT && one.createdTime > Number(endDT))
  return pageOf(messagesOf(world, user.id, box).filter(isWanted), query, showMessage)
}

const ownMessages = ({ world, user }: Context) =>
  messagesOf(world, user.id, 'system', 'permission', 'visitor')

/** Makes all devices of the user ask for their counters. */
const recount = ({ world, user }: Context) => {
  tell(world, user.id, 'msgTips', null)
  return null
}

const markRead = (context: Context, isMeant: (message: StoredMessage) => boolean) => {
  for (const message of ownMessages(context).filter(isMeant)) message.isRead = 1
  return recount(context)
}

export const messageCenterEndpoints = answers(noticeCalls, {
  messagePageFilter: (query, context) => page(query, context, boxOf(query.permission)),
  messagePageCollectFilter: (query, context) => page(query, context, 'visitor'),
  messagesCenterRead: ({ permission }, context) => markRead(context, one => one.box === boxOf(permission)),
  messagesCollectRead: (_, context) => markRead(context, one => one.box === 'visitor'),
  messageRead: ({ id }, context) => markRead(context, one => one.id === id),

  messagesCenterDelete({ id, ids, type }, context) {
    const named = id !== undefined ? [id] : ids !== undefined ? (listIn(ids) ?? []) : null
    if (type !== undefined && type !== '1') refuse('消息类型不正确')
    const isMeant = (one: StoredMessage) =>
      named ? named.includes(one.id) : (one.box === 'visitor') === (type === '1')
    const going = new Set(ownMessages(context).filter(isMeant))
    const store = messageStore(context.world)
    store.all = store.all.filter(one => !going.has(one))
    return recount(context)
  },

  messageTypeList(_, { world, user }) {
    const muted = mutedCategories(world, user.id)
    return MESSAGE_CATEGORIES.map(one => ({ ...one, status: muted.has(one.type) ? 0 : 1 }))
  },

  messageTypeStatusSet({ type = '', status }, { world, user }) {
    if (!MESSAGE_CATEGORIES.some(one => one.type === type)) refuse('消息类型不存在')
    const muted = mutedCategories(world, user.id)
    if (status === '0') muted.add(type)
    else muted.delete(type)
    return null
  },
})

export const messageControls: Record<string, Control> = {
  /** {userId, type, msgType?, title?, content?, permission?, …}: the other fields are the payload. */
  message({ userId, type, msgType, title, content, permission, ...payload }, world) {
    if (!people(world).has(userId)) refuse(`${userId} is no user`)
    const box = msgType === 'msg.type.collect' ? 'visitor' : boxOf(permission)
    tell(world, userId, type, payload, { msgType, title, content, box })
  },
}
