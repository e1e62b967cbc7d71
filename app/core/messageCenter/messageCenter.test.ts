import { BUSINESS, SHOPPING } from '../config'
import { type EventName, emit, listen } from '../events'
import { AppUtils } from '../native/appUtils'
import { d } from '../state'
import { noCounters } from './counters'
import { msgCenterBusinessCount } from './msgCenterBusinessCount'
import { msgCenterClerkCount } from './msgCenterClerkCount'
import { msgCenterTotalCount } from './msgCenterTotalCount'
import {
  cleanAllUnRead,
  messagePushListenerInit,
  messagePushListenerRelease,
  switchMode,
} from './msgTipsCenter'

const EVENTS: EventName[] = [
  'msgCenter_clerkApplyCount',
  'msgCenter_clerkAllCount',
  'msgCenter_allMsgCount',
  'msgCenter_unread_msgSystemUnread',
  'msgCenter_unread_msgCollectMsgUnread',
  'msgCenter_productCountChange',
  'msgCenter_productMgrAllCount',
  'msgCenter_orderUserCountChange',
  'msgCenter_unread_walletBillCount',
  'msgCenter_merchantInfoChange',
  'msgCenter_unread_bMainMineTab',
]
let heard: string[] = []
for (const event of EVENTS) {
  listen(event, (value: unknown) => heard.push(`${event.replace('msgCenter_', '')} ${value ?? ''}`.trim()))
}

const badge = jest.spyOn(AppUtils, 'setBadgeCount')
const settled = () => new Promise(setImmediate)

/** A push with the platform's counters; it is kept when this resolves. */
const arrives = async (record: object) => {
  heard = []
  emit('msgTips', record)
  await settled()
  return heard
}

beforeEach(async () => {
  d.user = null
  d.switchMode = BUSINESS
  messagePushListenerInit()
  await settled()
  heard = []
  badge.mockClear()
})
afterAll(messagePushListenerRelease)

test('card applications count in business only, and a change of mode brings their total', async () => {
  d.switchMode = SHOPPING
  expect(await arrives({ clerkApplyCount: 3 })).toEqual([])
  d.switchMode = BUSINESS
  switchMode()
  expect(heard).toEqual(['clerkAllCount 3'])
})

test('each change is announced once, the badge is set every time', async () => {
  const record = { msgSystemUnread: 2, publishedProductCount: 4, orderUserUnPayCount: 1 }
  emit('msgTips', record)
  emit('msgTips', record)
  await settled()
  expect(heard.sort()).toEqual([
    'allMsgCount 2',
    'orderUserCountChange',
    'productCountChange',
    'productMgrAllCount 4',
    'unread_bMainMineTab 5',
    'unread_msgSystemUnread 2',
  ])
  expect(badge.mock.calls).toEqual([
    ['您有2条消息', 2],
    ['您有2条消息', 2],
  ])
})

test('an enterprise that has expired, or whose papers are not complete, counts in the mine tab', async () => {
  await arrives({ merchantTypeStatus: 3, dataStatus: 1 })
  expect(d.msgCenter_unread_bMainMineTab).toBe(1)
  d.user = { merchantType: 'merchant', merchantTypeStatus: 3 } as any
  await arrives({ merchantTypeStatus: 3, dataStatus: 0 })
  expect(d.msgCenter_unread_bMainMineTab).toBe(2)
})

test('what the user handles lowers a counter, never below 0', async () => {
  await arrives({ msgSystemUnread: 3, clerkApplyCount: 1, collectMsgCount: 4, orderRevenueBillCount: 1 })
  msgCenterTotalCount.sysMessageReadCount(5, 'system')
  msgCenterTotalCount.sysMessageReadAll('radar')
  msgCenterClerkCount.clerkApplyNumOp()
  msgCenterClerkCount.clerkApplyNumOp()
  const { msgSystemUnread, collectMsgCount, clerkApplyCount } = d.personalMsgTipsData
  expect([msgSystemUnread, collectMsgCount, clerkApplyCount]).toEqual([0, 0, 0])
  expect(d.msgCenter_allMsgCount).toBe(0)
  expect(msgCenterBusinessCount.getOrderRevenueBillCount(d.personalMsgTipsData)).toBe(1)
})

test('a logout takes everything away', async () => {
  await arrives({ msgSystemUnread: 5, msgPermissonUnread: 1 })
  msgCenterTotalCount.setIMMessageCount(2)
  expect(d.msgCenter_allMsgCount).toBe(7)
  heard = []
  badge.mockClear()
  cleanAllUnRead()
  await settled()
  expect(heard).toContain('allMsgCount 0')
  expect(badge.mock.calls).toEqual([
    ['您有0条消息', 0],
    ['您有0条消息', 0],
  ])
  expect(d.personalMsgTipsData).toEqual(noCounters())
})
