import { fireEvent } from '@testing-library/react-native/pure'
import { AppRegistry } from 'react-native'
import { androidClient, faults, until } from '../e2e/routes/androidClient'
import { BUYER, demoOrder, GOODS, OWNER } from '../e2e/routes/demoRecords'
import { host } from '../e2e/routes/fakeHost'
import { demoWorld } from '../server/core/testing'
import { logout } from './core/account/logout'
import { payStandInCalls } from './core/calls/payStandIn'
import { emit, listen } from './core/events'
import { orientation } from './core/native/orientation'
import { openView } from './core/routing/open'
import { d } from './core/state'
import type { MessageCenterRecord } from './core/types/messages'
import { orderStatus } from './core/types/order'

jest.setTimeout(240_000)

let phone: Awaited<ReturnType<typeof androidClient>>
const buyer = { user: BUYER, mode: 'SHOPPING' } as const

beforeAll(async () => {
  phone = await androidClient()
})
afterEach(() => {
  const found = [...faults]
  faults.clear()
  expect(found).toEqual([])
})
afterAll(() => phone.end())

const called = (name: string) => host.calls.filter(([method]) => method === name)

test('the host starts the client by its name', () => {
  require('../index')
  expect(AppRegistry.getAppKeys()).toEqual(expect.arrayContaining(['brightloom', 'main']))
})

test('the client starts upright, and a tap on a notification that starts it opens its screen', async () => {
  const { code: orderCode } = demoOrder(demoWorld(phone.platform.world), orderStatus.completed)
  const push = { type: 'finish', data: { orderCode, role: 'customer' } }
  const portrait = jest.spyOn(orientation, 'portrait')
  await phone.start(buyer, () => host.emit('XGPushNoteRN', JSON.stringify(push)))
  expect(portrait).toHaveBeenCalled()
  await until(() => phone.isOpen('CustomerOrderDetail'), 'the order is open')
  await phone.closeAll()
})

test("commands come over the host's socket alone, also when the network is back", async () => {
  host.emit('NetworkMonitoring', null)
  await phone.settle()
  expect(called('init')).toContainEqual(['init', BUYER, d.uniqueId])
  expect(phone.network.sockets.filter(address => !address.endsWith('/messenger/socket'))).toEqual([])
})

test('any number of pushes arrive', async () => {
  const heard = jest.fn()
  const release = listen('feedbackReply', heard)
  for (const data of [1, 2])
    host.emit('receivePush', { type: 'message', body: JSON.stringify({ type: 'feedbackReply', data }) })
  release()
  expect(heard.mock.calls).toEqual([[1], [2]])
})

/** Presses what bears this text or this label, once it is there. */
const press = async (name: string) => {
  const found = () => [...phone.drawn.queryAllByLabelText(name), ...phone.drawn.queryAllByText(name)].at(-1)
  await until(found, `there is ${name}`)
  fireEvent.press(found()!)
  await phone.settle()
}

test('a message is sent and taken back', async () => {
  await phone.open('IMSingleChatPage', { data: { userId: OWNER, nickname: '对方' } })
  fireEvent.changeText(phone.drawn.getByLabelText('消息内容'), '还有桃子吗')
  await press('发送')
  await until(() => phone.drawn.queryByText('还有桃子吗'), 'the message shows')
  fireEvent(phone.drawn.getByText('还有桃子吗'), 'longPress')
  await press('撤回')
  await until(() => !phone.drawn.queryByText('还有桃子吗'), 'the message is gone')
  await phone.closeAll()
})

test('a conversation opens from the list, although the host writes its kind as a text', async () => {
  await phone.open('IMSessionList')
  await press('杭州青禾鲜果贸易有限公司')
  await until(() => phone.isOpen('IMSingleChatPage'), 'the chat is open')
  await phone.settle()
  expect(called('createConversation').at(-1)).toEqual(['createConversation', OWNER, 0])
  await phone.closeAll()
})

test('an order is paid with WeChat', async () => {
  const demo = demoWorld(phone.platform.world)
  const order = demoOrder(demo, orderStatus.unpaid)
  host.acts.pay = async ({ prepayId }) => {
    await demo.ask(payStandInCalls, 'act', { token: prepayId, action: 'pay' })
    return { errCode: '0' }
  }
  await phone.open('WalletPaymentOfOrders', { oderData: [order] })
  await press('确认支付')
  await until(() => phone.drawn.queryByText('返回首页'), 'it is paid')
  await phone.closeAll()
})

test('goods go to a chat of WeChat', async () => {
  await phone.open('MerchantProduct', { eventCode: GOODS })
  await press('分享')
  await press('微信')
  await until(() => called('shareToSession').length, 'WeChat has got it')
  await phone.closeAll()
})

test('calls that fail for want of a phone number open one screen', async () => {
  const report = JSON.stringify({ status: 500, resultCode: 'auth.required.phone', message: '请先绑定手机号' })
  for (let call = 0; call < 3; call++) emit('http', report)
  await until(() => phone.isOpen('MineAuthcPhone'), 'the screen is open')
  await phone.settle()
  expect(d.scenes.map(scene => scene.routeName)).toEqual(['Main', 'MineAuthcPhone'])
  await phone.closeAll()
})

test('a page that is over while a chat covers it closes once the back key has closed the chat', async () => {
  await phone.open('MineAuthcPhoneComplete')
  await phone.open('IMSingleChatPage', { data: { userId: OWNER, nickname: '对方' } })
  emit('phoneNoneChange')
  expect(phone.isOpen('IMSingleChatPage')).toBe(true)
  host.emit('hardwareBackPress', null)
  await until(() => d.scenes.length === 1, 'both are closed')
})

const takesTaps = async () => {
  await phone.settle()
  await until(() => !phone.drawn.queryAllByTestId('tap-shield').length, 'the screen takes taps')
}

test('an impatient second tap opens nothing, and after a quick "back" the next one opens a screen', async () => {
  openView('Setting')
  for (let turn = 0; turn < 100 && !phone.isOpen('Setting'); turn++) await null
  // The phone is busy before it draws the screen.
  for (const end = Date.now() + 500; Date.now() < end; );
  await new Promise(done => setTimeout(done))
  openView('ShoppingCart')
  await phone.settle()
  expect(d.scenes.map(scene => scene.routeName)).toEqual(['Main', 'Setting'])
  // No end of a transition is ever reported here, as on a phone where the screen is closed while it slides in.
  host.emit('hardwareBackPress', null)
  await until(() => d.scenes.length === 1, 'it is closed')
  await takesTaps()
  openView('Setting')
  await until(() => phone.isOpen('Setting'), 'it is open again')
  await takesTaps()
  await phone.closeAll()
})

test('the notice of a tip leads on to all tips', async () => {
  await phone.open('MessageCenterList', { permission: 0 })
  await takesTaps()
  openView('WalletSettlementCardHistory', { data: { id: '1' } as MessageCenterRecord })
  await until(() => phone.isOpen('WalletBillList'), 'the tips are open')
  await phone.closeAll()
})

test('a host that fails at it does not stop a logout', async () => {
  const { destInit } = host.acts
  host.acts.destInit = () => {
    throw new Error('not connected')
  }
  await logout()
  host.acts.destInit = destInit
  expect(d.user).toBeNull()
})
