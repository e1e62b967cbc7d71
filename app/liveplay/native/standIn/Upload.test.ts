import { listenToHost } from '../../../core/native/hostEvents'
import { PUSH_CLOSED } from '../../calls'
import { PUSH_STATUS } from '../contract'
import { Upload } from './Upload'

const { started, failed, ban } = PUSH_STATUS
const LOST = 1006

let sockets: { onmessage(event: object): void; onclose(event: object): void; close(): void }[]
let told: number[]

beforeEach(() => {
  jest.useFakeTimers()
  sockets = []
  told = []
  Object.assign(globalThis, {
    WebSocket: function Socket() {
      sockets.push({ onmessage() {}, onclose() {}, close() {} })
      return sockets.at(-1)
    },
  })
})
afterEach(() => jest.useRealTimers())
listenToHost('onPushEvent', ({ status }) => told.push(status))

const take = () => sockets.at(-1)!.onmessage({ data: 'taken' })
const close = (code: number, times = 1) => {
  for (let n = 0; n < times; n++) {
    sockets.at(-1)!.onclose({ code })
    jest.advanceTimersByTime(1000)
  }
}

test.each<[string, boolean, () => void, number[], boolean]>([
  ['was never on air', false, () => close(LOST), [failed], false],
  ['is lost for a moment', false, () => [take(), close(LOST, 4), take()], [started], true],
  ['is lost for long', false, () => [take(), close(LOST, 9), take()], [started, failed, started], true],
  ['continues one that was on air', true, () => close(LOST, 2), [failed], true],
  ['is refused', false, () => [take(), close(PUSH_CLOSED.refused)], [started, failed], false],
  ['is banned', false, () => [take(), close(PUSH_CLOSED.banned)], [started, ban], false],
])('a push that %s', (_, hasBeenOnAir, happen, statuses, goesOn) => {
  new Upload('ws://platform', {} as MediaStream, 1, hasBeenOnAir)
  happen()
  expect(told).toEqual(statuses)
  const before = sockets.length
  close(LOST)
  expect(sockets.length > before).toBe(goesOn)
})
