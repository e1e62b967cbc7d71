import { emitHostEvent } from './native/hostEvents'
import type { PushItem } from './native/pushClient'
import { pushService } from './pushService'
import { d } from './state'

const mockBound: unknown[] = []
jest.mock('./native/pushClient', () => ({
  pushClient: {
    bindTag: (...all: unknown[]) => mockBound.push(all.slice(0, 3)),
    bindAccount: (account: string) => mockBound.push(account),
  },
}))

const mockHeard: [string, unknown][] = []
jest.mock('./events', () => ({
  ...jest.requireActual('./events'),
  emit: (event: string, data: unknown) => mockHeard.push([event, data]),
}))

const deliver = (item: PushItem) => emitHostEvent('receivePush', item)

beforeEach(() => {
  mockHeard.length = 0
  pushService.init()
})

const names = () => mockHeard.map(([event]) => event)
const push = (type: string, data: unknown = { a: 1 }) => ({ type: 'notification', extras: { type, data } })
const opened = (item: PushItem) => ({ ...item, actionIdentifier: 'opened' })
const ORDER = { msgType: 'msg.type.order' }

test.each<[string, PushItem, string[]]>([
  ['an order push', push('pay'), ['orderNotification']],
  ['an order push, opened', opened(push('pay')), ['notificationOpen', 'orderNotificationOpen', 'pay']],
  [
    'a payment of an order, opened',
    opened(push('type_pay', ORDER)),
    ['notificationOpen', 'orderNotificationOpen', 'type_payOpen'],
  ],
  ['an order push of a new type', push('packed', ORDER), ['orderNotification']],
  [
    'an order push of a new type, opened',
    opened(push('packed', ORDER)),
    ['notificationOpen', 'orderNotificationOpen'],
  ],
  ['a setting', push('merchantConfigValue'), ['merchantConfigValue']],
  [
    'a setting, opened',
    opened(push('merchantConfigValue')),
    ['notificationOpen', 'goodsManageNotificationOpen'],
  ],
  ['a login elsewhere', push('loginOther'), ['loginOther']],
  ['a dismissed push', { ...push('clerkApply'), actionIdentifier: 'dismissed' }, []],
  ['no type, opened', opened({ type: 'notification', extras: {} }), ['notificationOpen']],
  ['no JSON', { type: 'message', body: '{' }, []],
  ['a command of the client itself', push('NavView', { func: 'navigate', name: 'Login' }), []],
  ['a command, opened', opened(push('Logout')), ['notificationOpen']],
  ['a change of mode', push('switchModeEvent'), []],
])('%s', (_, item, events) => {
  deliver(item)
  expect(names()).toEqual(events)
})

test('payload and data may both be JSON texts', () => {
  const extras = JSON.stringify({ type: 'msgTips', data: '{"clerkApplyCount":2}' })
  deliver(opened({ type: 'notification', extras }))
  deliver({ type: 'message', body: JSON.stringify({ type: 'msgTips', data: 'plain' }) })
  expect(mockHeard).toEqual([
    ['notificationOpen', extras],
    ['msgTipsOpen', { clerkApplyCount: 2 }],
    ['msgTips', 'plain'],
  ])
})

test('an installation gets one id for good, and test installations bind under names of their own', () => {
  d.uniqueId = ''
  pushService.init()
  expect(d.uniqueId).toBe('')
  const ids: string[] = []
  pushService.init(id => ids.push(id))
  pushService.init(id => ids.push(id))
  expect(ids[0]).toMatch(/^\w{16}$/)
  expect(ids[1]).toBe(ids[0])
  pushService.bindTag('city')
  pushService.bindAccount('1')
  expect(mockBound).toEqual([[1, ['test_city'], 'tag'], 'test_1'])
})
