import { sendFile } from './sendFile'

/** The network of Android, which hands the request over and tells its events. */
const mockListeners = new Map<string, (event: unknown[]) => void>()
jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  __esModule: true,
  default: {
    addListener: (event: string, listener: (event: unknown[]) => void) => {
      mockListeners.set(event, listener)
      return { remove() {} }
    },
    sendRequest: jest.fn((...request) => request[8](7)),
    abortRequest: jest.fn(),
  },
}))
const network = jest.requireMock('react-native/Libraries/Network/RCTNetworking').default
beforeAll(() => {
  global.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default
})

const tell = (event: string, ...values: unknown[]) => mockListeners.get(event)!([7, ...values])

const send = (signal?: AbortSignal, onProgress?: (sent: number, total: number) => void) =>
  sendFile('file:///a.mp4', 'https://a.com/a.mp4', {
    verb: 'PUT',
    headers: { 'content-type': 'video/mp4' },
    signal,
    onProgress,
  })

test('Android reads the file itself, and tells how far it is', async () => {
  const progress = jest.fn()
  const answer = send(undefined, progress)
  const [verb, , address, headers, body] = network.sendRequest.mock.lastCall
  expect([verb, address, headers, body]).toEqual([
    'PUT',
    'https://a.com/a.mp4',
    { 'content-type': 'video/mp4' },
    { uri: 'file:///a.mp4' },
  ])
  tell('didSendNetworkData', 5, 10)
  expect(progress.mock.calls).toEqual([[5, 10]])
  tell('didReceiveNetworkResponse', 200, {}, 'https://a.com/a.mp4')
  tell('didReceiveNetworkData', 'stored')
  tell('didCompleteNetworkResponse', null, false)
  expect(await answer).toEqual({ status: 200, body: 'stored' })
})

test.each([
  ['breaks', ['Software caused connection abort']],
  // React Native tells of a limit in OkHttp with a third value, and has an event of its own for it.
  ['keeps silent', ['timeout', true]],
])('an upload whose line %s rejects', async (_, end) => {
  const upload = send()
  tell('didCompleteNetworkResponse', ...end)
  await expect(upload).rejects.toThrow('no answer')
})

test('a request that is ended rejects', async () => {
  const stop = new AbortController()
  const ended = send(stop.signal)
  stop.abort()
  await expect(ended).rejects.toThrow('no answer')
  expect(network.abortRequest).toHaveBeenCalledWith(7)
})
