import { hasGroupApplyPermission } from '../merchantTypes'
import { AppUtils } from '../native/appUtils'
import { d } from '../state'
import type { MessageCounters } from '../types/counters'
import { isBusiness, keepCount, keepTotal, permissionUnread, sum, withCounter } from './kept'

type Counters = Partial<MessageCounters>

/** Kinds of messages that are read together, as the message screens name them. */
const KINDS = {
  system: 'msgSystemUnread',
  permisson: 'msgPermissonUnread',
  radar: 'collectMsgCount',
} as const

export type MessageKind = keyof typeof KINDS

const totalOf = (record: Counters) => {
  const common = sum(record, ['msgSystemUnread']) + d.allMessageCount
  if (!isBusiness()) return common
  return (
    common +
    sum(record, ['collectMsgCount']) +
    permissionUnread(record) +
    (hasGroupApplyPermission() ? sum(record, ['groupApplyCount']) : 0)
  )
}

/** Updates the counters of the message tab, and the badge on the app's icon. */
const dispatchIMTabMsgCount = (record: Counters): void => {
  const total = totalOf(record)
  keepTotal('msgCenter_allMsgCount', total)
  keepCount(record, 'msgSystemUnread', 'msgCenter_unread_msgSystemUnread')
  keepCount(record, 'msgPermissonUnread', 'msgCenter_unread_msgPermissonUnread')
  keepCount(record, 'collectMsgCount', 'msgCenter_unread_msgCollectMsgUnread')
  keepCount(record, 'groupApplyCount', 'msgCenter_unread_msgGroupApplyCount')
  AppUtils.setBadgeCount?.(`您有${total}条消息`, total || 0)
}

export const msgCenterTotalCount = {
  setMainIMTabMsgData: dispatchIMTabMsgCount,
  dispatchIMTabMsgCount,
  sysMessageReadAll: (kind: MessageKind) => dispatchIMTabMsgCount(withCounter(KINDS[kind], () => 0)),
  sysMessageReadCount: (count: number, kind: MessageKind) =>
    dispatchIMTabMsgCount(withCounter(KINDS[kind], before => before - count)),
  groupApplyCountOp: () => dispatchIMTabMsgCount(withCounter('groupApplyCount', before => before - 1)),
  setIMMessageCount(count: number) {
    d.allMessageCount = count
    dispatchIMTabMsgCount(d.personalMsgTipsData)
  },
  getGroupApplyCount: () => d.personalMsgTipsData.groupApplyCount ?? 0,
  getSystemMessageCount: () => d.personalMsgTipsData.msgSystemUnread ?? 0,
  getPermissonMessageCount: () => d.personalMsgTipsData.msgPermissonUnread ?? 0,
  getRadarMessageCount: () => d.personalMsgTipsData.collectMsgCount ?? 0,
}
