import { emit } from '../../core/events'
import { bannerTarget, VISIT_KINDS } from '../../core/routing/messageTargets'
import { openTarget } from '../../core/routing/open'
import { d } from '../../core/state'
import type { RouteTarget } from '../../core/types/navigation'

/** One banner's record: a command of the platform, or a conversation with unread messages. */
export interface BannerItem {
  /** The kind of message. */
  mqType?: string
  name?: string
  headimg?: string
  title?: string
  content?: string
  /** For a conversation: the peer, the number of unread messages, and time and JSON of the newest one. */
  userId?: string
  count?: number | string
  timestamp?: number
  text?: string
  /** The conversations of an `im_multiple` item. */
  data?: BannerItem[]
  [field: string]: any
}

/** Entries are shown in the order in which their keys were added. */
export type BannerQueue = Map<string, BannerItem[]>

interface KeyRule {
  kinds: string[]
  /** The field whose value is appended to the kind to make the key. */
  field: string
  alsoNeeds?: string
  /** What happens to an item whose key is in the queue already. By default it replaces the entry. */
  repeat?: 'append' | 'drop'
}

const KEY_RULES: KeyRule[] = [
  { kinds: ['im_single', 'im_group'], field: 'userId', repeat: 'append' },
  { kinds: ['order_merchant', 'order_customer'], field: 'orderCode', alsoNeeds: 'role' },
  { kinds: ['clerkApply', 'clerkApplyAgree', 'clerkApplyDisagree'], field: '_patch' },
  { kinds: ['newEvent', 'newProduct', 'closeProduct', 'updateProductInfo'], field: 'code' },
  {
    kinds: ['newProductAgent', 'productAgentRejectedAll', 'productAgentAcceptedAll', 'productAgentAccepted'],
    field: 'role',
  },
  { kinds: VISIT_KINDS, field: 'clerkId', repeat: 'drop' },
  { kinds: ['bgAudit'], field: 'type' },
]

/** Adds an item to the queue. One that lacks what its key needs is dropped. */
export const dynamicDealData = (given?: BannerQueue | null, item?: BannerItem | null): BannerQueue => {
  const queue: BannerQueue = given ?? new Map()
  const kind = item?.mqType
  if (!kind) return queue
  const rule = KEY_RULES.find(({ kinds }) => kinds.includes(kind))
  if (!rule) return queue.set(kind, [item])
  if (!item[rule.field] || (rule.alsoNeeds && !item[rule.alsoNeeds])) return queue
  const key = kind + item[rule.field]
  const waiting = queue.get(key)
  if (!waiting || !rule.repeat) return queue.set(key, [item])
  return rule.repeat === 'append' ? queue.set(key, [...waiting, item]) : queue
}

/** Opens a screen, in place of the top one if that is of the same route. */
export const openOrReplace = (target: RouteTarget | null): void =>
  openTarget(target, d.scenes.at(-1)?.routeName === target?.[0] ? 'replace' : 'navigate')

/** Opens the screen of a tapped banner. */
export const dealRoute = (item: BannerItem): void => {
  if (!d.user) return
  if (item.mqType !== 'live' || !item.isPrivate) return openOrReplace(bannerTarget(item.mqType, item))
  const room = { userId: item.merchantUserId, code: item.merchantCode }
  emit('showAlertInputPopups', {
    item: room,
    ...room,
    title: '房间密码',
    placeholder: '请输入3~6位密码',
    pageType: 'live',
  })
}
