import { d } from '../state'
import { BIND, frame, HEARTBEAT, MESSAGE } from './frames'

/** Stands in for the line: keeps what is sent, and delivers what the test says. */
class Line {
  static OPEN = 1
  static all: Line[] = []
  readyState = 0
  sent: string[] = []
  onopen: any
  onmessage: any
  onclose: any
  constructor() {
    Line.all.push(this)
  }
  send(bytes: Uint8Array) {
    this.sent.push(`${bytes[5]} ${new TextDecoder().decode(bytes.slice(6))}`)
  }
  close() {
    this.readyState = 3
  }
  open() {
    this.readyState = Line.OPEN
    this.onopen()
  }
  receive(...parts: Uint8Array[]) {
    for (const part of parts) this.onmessage({ data: part.slice().buffer })
  }
}

const join = (...frames: Uint8Array[]) => Uint8Array.from(frames.flatMap(one => [...one]))
const bindAnswer = frame(BIND, '{"userid":"1"}')!
const lines = () => Line.all
const line = () => Line.all.at(-1)!

let socket: typeof import('./longPushSocket').longPushSocket
let emit: typeof import('../events').emit
const heard: string[] = []

beforeEach(() => {
  jest.useFakeTimers()
  global.WebSocket = Line as any
  Line.all = []
  heard.length = 0
  Object.assign(d, { user: { id: '1' }, uniqueId: 'phone' })
  jest.isolateModules(() => {
    jest.doMock('../state', () => ({ d }))
    socket = require('./longPushSocket').longPushSocket
    emit = require('../events').emit
  })
  socket.addMSGListener(({ cmdStr }) => heard.push(cmdStr))
})
afterEach(() => jest.useRealTimers())

test('a message sent while connecting leaves after the bind answer, in order', () => {
  expect(socket.sendmsg('too early')).toBe(-1)
  socket.init()
  socket.sendmsg('a')
  line().open()
  socket.sendmsg('b')
  expect(line().sent).toEqual([`3 {"userid":"1","device":"phone"}`])
  line().receive(bindAnswer)
  socket.sendmsg('c')
  expect(line().sent.slice(1)).toEqual(['2 a', '2 b', '2 c'])
})

test('what one user wrote does not leave under the next one', () => {
  socket.init()
  line().open()
  socket.sendmsg('from 1')
  d.user = { id: '2' } as any
  line().receive(bindAnswer)
  expect(line().sent).toHaveLength(1)
})

test('what the next user writes waits until the line knows him', () => {
  socket.init()
  line().open()
  line().receive(bindAnswer)
  d.user = { id: '2' } as any
  emit('user')
  socket.sendmsg('from 2')
  expect(line().sent).toHaveLength(1)
  jest.advanceTimersByTime(1800)
  line().receive(frame(BIND, '{"userid":"2"}')!)
  expect(line().sent.slice(1)).toEqual(['3 {"userid":"2"}', '2 from 2'])
})

test('frames arrive whole, however the line cuts or joins them', () => {
  socket.init()
  line().open()
  const [one, two] = [frame(MESSAGE, '第一')!, frame(MESSAGE, '第二')!]
  line().receive(one.slice(0, 3), one.slice(3), join(frame(HEARTBEAT)!, two, one.slice(0, 9)), one.slice(9))
  expect(heard).toEqual(['第一', '第二', '第一'])
})

test('a silent line is replaced at the fifth beat', () => {
  const states: number[] = []
  socket.addNetStatusListener(status => states.push(status))
  socket.init()
  line().open()
  line().receive(bindAnswer)
  jest.advanceTimersByTime(4 * 1800)
  expect([lines().length, states]).toEqual([1, [0]])
  expect(line().sent.at(-1)).toBe('1 ')
  jest.advanceTimersByTime(1800)
  line().open()
  expect([lines().length, states]).toEqual([2, [0, -1, 0]])
})

test.each([
  ['there is no network', () => {}],
  ['the server takes every line and never answers', () => line().open()],
])('while %s, lines are tried more and more seldom', (_, open) => {
  const linesIn = (minutes: number) => {
    const before = lines().length
    for (let beat = 0; beat < (minutes * 60_000) / 1800; beat++) {
      const known = lines().length
      jest.advanceTimersByTime(1800)
      if (lines().length > known) open()
    }
    return lines().length - before
  }
  socket.init()
  open()
  expect(linesIn(0.45)).toBe(3)
  linesIn(5)
  expect(linesIn(10)).toBeLessThanOrEqual(10)
  // The network is back, or somebody enters a live room.
  socket.reConnect()
  expect(linesIn(0.45)).toBe(3)
  linesIn(5)
  socket.init()
  expect(linesIn(0.45)).toBeGreaterThanOrEqual(3)
  linesIn(5)
  // Once the server was heard, its silence is noticed as soon as ever.
  line().open()
  line().receive(bindAnswer)
  expect(linesIn(0.15)).toBe(1)
})

test('a line that was given up while it connected closes once it opens', () => {
  socket.init()
  const slow = line()
  slow.close = () => {
    if (slow.readyState === Line.OPEN) slow.readyState = 3
  }
  socket.reConnect()
  slow.open()
  expect([slow.readyState, slow.sent]).toEqual([3, []])
})
