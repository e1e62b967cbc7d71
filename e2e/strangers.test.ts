import assert from 'node:assert/strict'
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { test } from 'node:test'
import { WebSocket } from 'ws'
import { BIND, frame, frameReader, HEARTBEAT, MESSAGE } from '../app/core/longPush/frames'
import { people } from '../server/people/people'
import { currentDeals } from '../server/trade/find'
import { openPayment, settlePayment } from '../server/trade/paying'
import { control, person, push, restart, signedIn, until, world } from './person'

const OWNER = '1002'

test('a page of another origin cannot reset the world by picture, form or fetch', async t => {
  const page = await person()
  const door = `${new URL(page.url()).origin}/__control/reset`
  const site = createServer((_, response) => response.writeHead(200, { 'content-type': 'text/html' }).end())
  await once(site.listen(0, '127.0.0.1'), 'listening')
  t.after(() => void site.close())
  const before = people(world())

  await page.goto(`http://localhost:${(site.address() as AddressInfo).port}`)
  await page.evaluate(async address => {
    await new Promise(onerror => Object.assign(new Image(), { onerror, src: address }))
    await fetch(address, { method: 'POST', mode: 'no-cors', body: '{}' })
    const headers = { 'content-type': 'application/json' }
    await fetch(address, { method: 'POST', headers, body: '{}' }).catch(() => {})
  }, door)
  await page.setContent(
    `<form method="post" enctype="text/plain" action="${door}"><button>go</button></form>`,
  )
  await Promise.all([page.waitForResponse(door), page.getByRole('button').click()])
  assert.equal(people(world()), before)

  await control('reset')
  assert.notEqual(people(world()), before)
})

test("a socket that only names the owner hears nothing of a payment; the owner's client does", async t => {
  const owner = await signedIn(OWNER)
  const heard: string[] = []
  owner.on('websocket', line => line.on('framereceived', ({ payload }) => heard.push(payload.toString())))
  await restart(owner)
  await push('push', { userId: OWNER, type: 'unknown' })

  const stranger = new WebSocket(
    `ws://localhost:${await owner.locator('meta[name=push-port]').getAttribute('content')}`,
  )
  t.after(() => stranger.terminate())
  const read = frameReader()
  const overheard: number[] = []
  stranger.on('message', (data: Buffer) => overheard.push(...read(data).map(one => one.cmdType)))
  await once(stranger, 'open')
  for (const device of [undefined, '', 'guessed']) {
    stranger.send(frame(BIND, JSON.stringify({ userid: OWNER, device }))!)
  }
  await until(() => overheard.length === 3, 'the answers to the binds')

  const { order } = currentDeals(world()).find(
    one => one.order.storeCode === 'M1001' && one.order.status === 1,
  )!
  settlePayment(world(), openPayment(world(), order.user.id, order.code), '微信支付')
  await until(() => heard.some(text => text.includes(order.code)), 'the push of the payment')
  // The line keeps its order: a push would have come before this heartbeat's answer.
  stranger.send(frame(HEARTBEAT)!)
  await until(() => overheard.includes(HEARTBEAT), 'the heartbeat')
  assert.ok(!overheard.includes(MESSAGE))

  await control('expire', { userId: OWNER })
  assert.equal(await control('push', { userId: OWNER, type: 'unknown' }), 0)
})
