import { emit, listen } from './events'
import { errorLog, startErrorLog } from './native/errorLog'
import { press } from './pressGuard'

const heard = jest.spyOn(errorLog, 'errorHappened')
const phone = globalThis as Record<string, any>
const { ErrorUtils, HermesInternal } = phone

beforeEach(() => {
  heard.mockClear()
  jest.spyOn(console, 'error').mockImplementation()
})
afterAll(() => Object.assign(phone, { ErrorUtils, HermesInternal }))

const fail = () => {
  throw new Error('no such order')
}

test('the host application hears of a tap and of an event whose code fails', () => {
  startErrorLog()
  press(fail)
  const stop = listen('onLoginSuccess', fail)
  emit('onLoginSuccess')
  stop()
  expect(heard.mock.calls.map(([place, message]) => [place, message])).toEqual([
    ['a tap', 'no such order'],
    ['a listener of onLoginSuccess', 'no such order'],
  ])
  expect(heard.mock.calls[0][2]).toContain('reportError.test')
})

test('it hears of what nobody caught, which closes no release, and the phone still handles it in its own way', () => {
  const handle = jest.fn()
  let handler = handle
  let onUnhandled = (_id: number, _error: unknown) => {}
  phone.ErrorUtils = { getGlobalHandler: () => handler, setGlobalHandler: (next: any) => (handler = next) }
  phone.HermesInternal = {
    enablePromiseRejectionTracker: (options: any) => (onUnhandled = options.onUnhandled),
  }
  startErrorLog()
  const error = new Error('late')
  handler(error, true)
  onUnhandled(1, 'refused')
  expect(handle).toHaveBeenLastCalledWith(error, true)
  phone.__DEV__ = false
  handler(error, true)
  phone.__DEV__ = true
  expect(handle).toHaveBeenLastCalledWith(error, false)
  expect(heard.mock.calls.map(([place, message]) => [place, message])).toEqual([
    ['the client', 'late'],
    ['a promise', 'refused'],
    ['the client', 'late'],
  ])
})
