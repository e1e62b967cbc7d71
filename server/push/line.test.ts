import { connect } from 'node:net'
import { WebSocket } from 'ws'
import { BIND, frame, frameReader, MESSAGE } from '../../app/core/longPush/frames'
import { PushLine } from './line'

const HANDSHAKE =
  'GET / HTTP/1.1\r\nHost: x\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n' +
  'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\nSec-WebSocket-Version: 13\r\n\r\n'

let platform: PushLine
let port: number

beforeEach(async () => {
  platform = new PushLine()
  port = await platform.open({ port: 0, isSignedIn: () => true })
})
afterEach(() => platform.close())

const openLine = async () => {
  const client = new WebSocket(`ws://localhost:${port}`)
  const read = frameReader()
  const next = () =>
    new Promise(done => client.once('message', (data: Buffer) => done(read(data).map(one => one.cmdStr))))
  await new Promise(done => client.once('open', done))
  return { client, next }
}

test('a client that breaks the rules of the line loses it; the others go on', async () => {
  const { client, next } = await openLine()
  client.send(frame(BIND, '{"userid":"1","device":"phone"}')!)
  expect(await next()).toEqual(['{"userid":"1"}'])

  const broken = connect(port, 'localhost', () => broken.write(HANDSHAKE))
  broken.once('data', () => broken.write(Buffer.alloc(8, 0xff)))
  await new Promise(done => broken.once('close', done))

  platform.push('1', { type: 'notification' })
  expect(await next()).toEqual(['{"push":{"type":"notification"}}'])
})

test('whoever was shut out of a live room hears with its new password what the host shows by now', async () => {
  const { client, next } = await openLine()
  const enter = (password: string) => {
    client.send(frame(MESSAGE, JSON.stringify({ roomId: '9001', password }))!)
    return next()
  }
  const show = (command: string, password: string) =>
    platform.pushToRoom('9001', command, (_, given) => given === password, true)

  show('peaches', '123')
  expect(await enter('123')).toEqual(['{"command":"peaches"}'])
  show('plums', '456')
  expect(await enter('456')).toEqual(['{"command":"plums"}'])
})
