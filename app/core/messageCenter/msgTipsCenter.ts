import { messageCalls } from '../calls/messages'
import { listen } from '../events'
import { AppUtils } from '../native/appUtils'
import { service } from '../service'
import { isCurrent, sessionNumber } from '../session'
import { d, save } from '../state'
import type { MessageCounters } from '../types/counters'
import { noCounters } from './counters'
import { keepTotal } from './kept'
import { msgCenterBusinessCount } from './msgCenterBusinessCount'
import { msgCenterClerkCount } from './msgCenterClerkCount'
import { msgCenterTotalCount } from './msgCenterTotalCount'

const { messageUnReadCountTips } = service({
  messageUnReadCountTips: messageCalls.messageUnReadCountTips,
})

const TOTALS = [
  'msgCenter_clerkAllCount',
  'msgCenter_allMsgCount',
  'allMessageCount',
  'msgCenter_eventMgrAllCount',
  'msgCenter_productMgrAllCount',
  'msgCenter_orderBusinessAllCount',
  'msgCenter_orderUserAllCount',
  'msgCenter_unread_bMainMineTab',
  'msgCenter_unread_minePromoterTeamSumIncomeNew',
] as const

const dispatch = (record: Partial<MessageCounters>) => {
  msgCenterClerkCount.setMainClerkTabMsg(record)
  msgCenterTotalCount.setMainIMTabMsgData(record)
  msgCenterBusinessCount.setMainMineTabMsgData(record)
}

const handle = (answer: Partial<MessageCounters>) => {
  const record: Record<string, unknown> = { ...noCounters(), ...answer }
  for (const [key, value] of Object.entries(noCounters())) record[key] ??= value
  d.allMessageCount ??= 0
  dispatch(record)
  keepTotal(
    'msgCenter_unread_minePromoterTeamSumIncomeNew',
    answer.msgCenter_unread_minePromoterTeamSumIncomeNew ?? 0,
  )
  save('personalMsgTipsData', record as Partial<MessageCounters>)
}

/** Loads all counters from the platform. */
export const messageReq = async (): Promise<void> => {
  if (!d.user) return
  const session = sessionNumber()
  const answer = await messageUnReadCountTips()
  if (answer.success && answer.data && isCurrent(session)) handle(answer.data)
}

let listeners: (() => void)[] = []

export const messagePushListenerRelease = (): void => {
  for (const stop of listeners) stop()
  listeners = []
}

/** Keeps the counters current from now on. */
export const messagePushListenerInit = (): void => {
  messagePushListenerRelease()
  listeners = [
    listen('msgTips', record => (record ? handle(record) : messageReq())),
    listen('onLoginSuccess', messageReq),
    listen('taskMerchantManage', messageReq),
    listen('merchantTaskNew', messageReq),
  ]
  d.personalMsgTipsData = noCounters()
  for (const total of TOTALS) d[total] = 0
  messageReq()
}

/** Counts anew after a change of mode: some counters belong to business only. */
export const switchMode = (): void => dispatch(d.personalMsgTipsData)

export const cleanAllUnRead = (): void => {
  d.allMessageCount = 0
  handle(noCounters())
  AppUtils.setBadgeCount?.('您有0条消息', 0)
}
