import { connect } from 'node:net'
import { WebSocket } from 'ws'
import { BIND, frame, frameReader } from '../../app/core/longPush/frames'
import { PushLine } from './line'

const HANDSHAKE =
  'GET / HTTP/1.1\r\nHost: x\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n' +
  'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\nSec-WebSocket-Version: 13\r\n\r\n'

test('a client that breaks the rules of the line loses it; the others go on', async () => {
  const platform = new PushLine()
  const port = await platform.open({ port: 0, isSignedIn: () => true })
  const client = new WebSocket(`ws://localhost:${port}`)
  const read = frameReader()
  const next = () =>
    new Promise(done => client.once('message', (data: Buffer) => done(read(data).map(one => one.cmdStr))))

  await new Promise(done => client.once('open', done))
  client.send(frame(BIND, '{"userid":"1","device":"phone"}')!)
  expect(await next()).toEqual(['{"userid":"1"}'])

  const broken = connect(port, 'localhost', () => broken.write(HANDSHAKE))
  broken.once('data', () => broken.write(Buffer.alloc(8, 0xff)))
  await new Promise(done => broken.once('close', done))

  platform.push('1', { type: 'notification' })
  expect(await next()).toEqual(['{"push":{"type":"notification"}}'])
  client.terminate()
  platform.close()
})
