import { isProductionDomain } from './config'
import { emit } from './events'
import { listenToHost } from './native/hostEvents'
import { type PushItem, pushClient } from './native/pushClient'
import { d, save } from './state'
import { tidy } from './tidyPayload'
import { OPEN_EVENT_TYPES, ORDER_TYPES, PLAIN_TYPES } from './types/pushes'
import { random } from './utils/random'

const includes = (list: readonly string[], type: string) => list.includes(type)

/** A push may only announce these: an event that steers the client itself never comes from outside. */
const isPush = (type: unknown): type is string =>
  typeof type === 'string' && [OPEN_EVENT_TYPES, ORDER_TYPES, PLAIN_TYPES].some(list => includes(list, type))

const announce = emit as (event: string, data: unknown) => void

const parsed = (value: unknown) => {
  if (typeof value !== 'string') return value
  try {
    return JSON.parse(value)
  } catch {
    return value
  }
}

const payloadOf = ({ type, body, extras }: PushItem) => {
  const text = type === 'message' ? body : extras
  const payload = (typeof text === 'string' && text ? JSON.parse(text) : text) || {}
  return { type: payload.type, data: tidy(parsed(payload.data)) }
}

/** Turns a delivered item into events of the bus. */
const receive = (item: PushItem) => {
  const { type, data } = payloadOf(item)
  const isOrder = data?.msgType === 'msg.type.order' || includes(ORDER_TYPES, type)
  if (item.actionIdentifier === 'opened') {
    if (item.extras) emit('notificationOpen', item.extras)
    if (type && isOrder) emit('orderNotificationOpen', data)
    if (!isPush(type)) return
    if (includes(OPEN_EVENT_TYPES, type)) announce(`${type}Open`, data)
    else if (type === 'merchantConfigValue') emit('goodsManageNotificationOpen', data)
    else announce(type, data)
  } else if (!item.actionIdentifier && type) {
    if (isOrder) emit('orderNotification', data)
    else if (isPush(type)) announce(type, data)
  }
}

/** A malformed payload ends silently: it comes from outside. */
const handle = (item: PushItem) => {
  try {
    receive(item)
  } catch {
    console.warn('a push could not be read')
  }
}

/** Test installations share the push service with the real ones, under names of their own. */
const bindingName = (name: string) => (isProductionDomain ? name : `test_${name}`)

let stopListening = () => {}

export const pushService = {
  /** With a callback it also makes sure that this installation has an id, and hands it over. */
  init(callback?: (deviceId: string) => void) {
    stopListening()
    stopListening = listenToHost('receivePush', handle)
    if (!callback) return
    if (!d.uniqueId) {
      d.uniqueId = random(16)
      save('uniqueId', d.uniqueId)
    }
    callback(d.uniqueId)
  },
  /** Opens a notification whose tap the host application has reported. */
  open: (extras: PushItem['extras']) => handle({ type: 'notification', extras, actionIdentifier: 'opened' }),
  uninit: () => stopListening(),
  bindAccount: (account: string, done?: () => void) =>
    pushClient.bindAccount(bindingName(account), () => done?.()),
  unbindAccount: (done?: () => void) => pushClient.unbindAccount(() => done?.()),
  bindTag: (tag: string, done?: () => void) =>
    pushClient.bindTag(1, [bindingName(tag)], 'tag', () => done?.()),
  unbindTag: (tag: string, done?: () => void) =>
    pushClient.unbindTag(1, [bindingName(tag)], 'tag', () => done?.()),
}
