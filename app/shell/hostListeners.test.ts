import { waitFor } from '@testing-library/react-native'
import { AppState, DeviceEventEmitter, NativeModules } from 'react-native'
import { listen } from '../core/events'
import { loginIm } from '../core/im'
import { longPushSocket } from '../core/longPush/longPushSocket'
import { msgCenterTotalCount } from '../core/messageCenter/msgCenterTotalCount'
import { keptHistoryKey } from '../core/messenger/keptKeys'
import { imNative } from '../core/native/im'
import { d, load, save } from '../core/state'
import { configureStore, imSession } from '../core/store'

let mockConnected = true
jest.mock('../core/native/network', () => ({ isConnected: async () => mockConnected }))

jest.mock('../core/im', () => ({ ...jest.requireActual('../core/im'), loginIm: jest.fn() }))

NativeModules.HZPushManager = { addListener() {}, removeListeners() {} }
const { startHostListeners } = require('./hostListeners') as typeof import('./hostListeners')

const fromHost = async (event: string, payload: unknown) => {
  DeviceEventEmitter.emit(event, payload)
  await new Promise(setImmediate)
}

let stop: () => void
beforeEach(() => {
  d.user = { id: '1001' } as typeof d.user
  stop = startHostListeners()
})
afterEach(() => {
  stop()
  jest.restoreAllMocks()
})

const PUSH = { type: 'clerkApply', data: { merchantCode: 'M1' } }

test.each([
  ['XGPushNoteRN', PUSH],
  ['XGPushNoteRN2', JSON.stringify(PUSH)],
])('%s opens the tapped notification, until the shell stops listening', async (event, payload) => {
  const opened = jest.fn()
  const release = listen('clerkApplyOpen', opened)
  await fromHost(event, payload)
  stop()
  await fromHost(event, payload)
  release()
  expect(opened.mock.calls).toEqual([[PUSH.data]])
})

test('a message that arrives is counted as unread', async () => {
  d.sessionId = '1002'
  const count = jest.spyOn(msgCenterTotalCount, 'setIMMessageCount').mockImplementation()
  jest
    .spyOn(imNative, 'imGetAllConversations')
    .mockImplementation(answer => answer([{ userId: '1002', type: 0, count: '3' }]))
  await fromHost('receiveMessage', '{"messageId":"m1"}')
  expect(count).toHaveBeenCalledWith(3)
})

test('messages are counted again after an answer that cannot be read', async () => {
  const count = jest.spyOn(msgCenterTotalCount, 'setIMMessageCount').mockImplementation()
  const ask = jest.spyOn(imNative, 'imGetAllConversations')
  jest.spyOn(console, 'error').mockImplementation()
  ask.mockImplementationOnce(answer => answer([null as never]))
  await fromHost('receiveMessage', '{"messageId":"m1"}')
  ask.mockImplementation(answer => answer([{ userId: '1002', type: 0, count: '3' }]))
  await fromHost('receiveMessage', '{"messageId":"m2"}')
  expect(count).toHaveBeenCalledWith(3)
})

test('300 messages at once ask twice for the conversations', async () => {
  const answers: (() => void)[] = []
  const asked = jest
    .spyOn(imNative, 'imGetAllConversations')
    .mockImplementation(answer => answers.push(() => answer([])))
  for (let n = 0; n < 300; n++) DeviceEventEmitter.emit('receiveMessage', `{"messageId":"m${n}"}`)
  for (let next = answers.shift(); next; next = answers.shift()) {
    next()
    await new Promise(setImmediate)
  }
  expect(asked).toHaveBeenCalledTimes(2)
})

test('a messenger that was unreachable at the start is signed in when the network is back', async () => {
  jest.spyOn(longPushSocket, 'getNetStatus').mockReturnValue(0)
  const login = jest.mocked(loginIm).mockClear()
  await fromHost('NetworkMonitoring', {})
  expect(login).toHaveBeenCalled()
})

test('a message that is taken back does not return with the history of its closed chat', async () => {
  configureStore().dispatch(imSession([{ userId: '100001', type: 1 }]))
  const key = keptHistoryKey('100001')
  await save(key, [{ messageId: 'm2' }, { messageId: 'm1' }])
  await fromHost('recallNoticeListening', { messageId: 'm1' })
  await waitFor(async () => expect(await load(key)).toEqual([{ messageId: 'm2' }]))
})

test.each([
  ['a record', { messageId: 'm1', chatroomId: '9001' }],
  ['JSON text', '{"messageId":"m1","chatroomId":"9001"}'],
])('the talk of a live room, as %s, reloads no conversations', async (_, message) => {
  const asked = jest.spyOn(imNative, 'imGetAllConversations').mockImplementation()
  await fromHost('receiveMessage', message)
  expect(asked).not.toHaveBeenCalled()
})

test.each([
  [true, -2, 1],
  [true, 0, 0],
  [false, -2, 0],
])('network %s, push line %d: it is opened %d times', async (connected, status, times) => {
  mockConnected = connected
  jest.spyOn(longPushSocket, 'getNetStatus').mockReturnValue(status)
  const reconnect = jest.spyOn(longPushSocket, 'reConnect').mockImplementation()
  await fromHost('NetworkMonitoring', {})
  expect(reconnect).toHaveBeenCalledTimes(times)
})

test.each([
  ['opened at the start', [0], 0, 0],
  ['open again after a break', [0, -2, -1, 0, 0], 1, 0],
  ['still broken', [0, -2], 0, 1],
])('a push line that is %s', async (_, states, timesMissed, timesMended) => {
  stop()
  const appState = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} })
  stop = startHostListeners()
  const missed = jest.fn()
  const release = listen('pushesMissed', missed)
  for (const state of states) await fromHost('NetStatusEvent', state)
  release()
  expect(missed).toHaveBeenCalledTimes(timesMissed)

  jest.spyOn(longPushSocket, 'getNetStatus').mockReturnValue(states.at(-1)!)
  const reconnect = jest.spyOn(longPushSocket, 'reConnect').mockImplementation()
  appState.mock.lastCall![1]('active')
  expect(reconnect).toHaveBeenCalledTimes(timesMended)
})
