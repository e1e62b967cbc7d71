import { request } from 'node:http'
import { networkInterfaces } from 'node:os'
import { captchaCalls } from '../../app/core/calls/captchas'
import { LOGOUT } from '../../app/core/calls/session'
import { authorizationOf } from '../../app/core/objectStorage/signature'
import { HEADER, signatureOf } from '../../app/core/signing'
import { people } from '../people/people'
import { findObject, issueCredentials, storeObject } from '../storage/store'
import { pages } from './features'
import { startPlatform } from './platform'
import { sessions } from './sessions'

type Platform = Awaited<ReturnType<typeof startPlatform>>

interface Sent {
  method?: string
  headers?: Record<string, string>
  body?: string
  host?: string
  to?: Platform
}

let platform: Platform
beforeAll(async () => {
  platform = await startPlatform({ port: 0, client: 'public' })
})
afterAll(() => platform.close())

const send = (path: string, { body, to = platform, ...options }: Sent = {}) =>
  new Promise<{ status?: number; type?: string; packing?: string }>((done, fail) => {
    request({ port: new URL(to.address).port, path, ...options }, answer => {
      const { 'content-type': type, 'content-encoding': packing } = answer.headers
      answer.resume().on('end', () => done({ status: answer.statusCode, type, packing }))
    })
      .on('error', fail)
      .end(body)
  })

const statusOf = async (path: string, sent?: Sent) => (await send(path, sent)).status

const order = (headers = {}): Sent => ({
  method: 'POST',
  headers: { 'content-type': 'application/json', ...headers },
})

test.each<[string, Sent, number]>([
  ['JSON from this machine', order(), 200],
  ['a GET', { ...order(), method: 'GET' }, 415],
  ['a form', order({ 'content-type': 'text/plain' }), 415],
  ['another origin', order({ origin: 'http://localhost:1' }), 404],
  ['a name that a site has pointed here', order({ host: 'site.example' }), 403],
])('the control door meets %s', async (_, sent, status) => {
  expect(await statusOf('/__control/received', sent)).toBe(status)
})

const outside = Object.values(networkInterfaces())
  .flat()
  .find(one => one?.family === 'IPv4' && !one.internal)?.address

const withNetwork = outside ? test : test.skip

withNetwork('the network is let in only on request, and never to the inbox or the control door', async () => {
  await expect(send('/pages/about.html', { host: outside })).rejects.toThrow('ECONNREFUSED')
  const to = await startPlatform({ port: 0, client: __dirname, openToNetwork: true })
  const statuses = [
    await statusOf('/pages/about.html', { to, host: outside }),
    await statusOf('/inbox', { to, host: outside, headers: { host: 'localhost' } }),
    await statusOf('/__control/reset', { to, host: outside, ...order() }),
    await statusOf('/inbox', { to, headers: { host: 'site.example' } }),
    await statusOf('/inbox', { to }),
  ]
  await to.close()
  expect(statuses).toEqual([200, 404, 404, 404, 200])
})

test('the client comes packed only to whoever can unpack it', async () => {
  const headers = { 'accept-encoding': 'gzip, br' }
  expect((await send('/', { headers })).packing).toBe('gzip')
  expect((await send('/')).packing).toBeUndefined()
})

test('no page fails over junk in its address', async () => {
  const long = 'A'.repeat(5000)
  const ends = [
    '',
    '%zz',
    '%00',
    '__proto__',
    'demo',
    `${long}.png`,
    'QQ.png?width=-1',
    '17/9007199254740992/1.svg',
  ]
  const queries = ['constructor', '%25zz'].map(
    junk => `x?batchId=${junk}&id=${junk}&token=${junk}&key=${junk}`,
  )
  const failures: string[] = []
  for (const path of pages.flatMap(page => [...ends, ...queries].map(end => page.path + end))) {
    if ((await statusOf(path)) === 500) failures.push(path.slice(0, 80))
  }
  expect(failures).toEqual([])
})

test.each([
  '/testprojectonline/learningClassify?pageId=0',
  '/newsPages/article?id=0',
  '/s/none',
  '/esign/none',
])('%s says that there is nothing, in place of a white page', async path => {
  expect(await send(path)).toEqual({ status: 404, type: 'text/html; charset=utf-8' })
})

test.each([
  ['a form', '/brightloom/remote/personal/info/edit', 413],
  ['the form with the photo of a card', '/brightloom/cloud/clerk/recognise', 401],
])('%s of two megabytes', async (_, path, status) => {
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  expect(await statusOf(path, { method: 'POST', headers, body: `image=${'x'.repeat(2_000_000)}` })).toBe(
    status,
  )
})

test('a request that a phone sends again by itself is carried out once, and answered as before', async () => {
  const askForCode = (nonce: string, phone = '13911112222') =>
    statusOf(`/brightloom${captchaCalls.getPhoneCaptcha.path}`, {
      method: 'POST',
      headers: { [HEADER.nonce]: nonce },
      body: `phone=${phone}`,
    })
  expect(await askForCode('a')).toBe(200)
  expect(await askForCode('a')).toBe(200)
  expect(await askForCode('b')).toBe(400)
  expect(await askForCode('b', '13911113333')).toBe(200)

  const [principal, safety, digestKey] = ['1001:a', 's', 'key']
  const person = people(platform.world).get('1001')!
  sessions(platform.world).set(principal, { principal, safety, digestKey, ssdid: '', person, expired: false })
  const signed = (path: string) => {
    const [time, nonce] = [Date.now(), path]
    const digest = signatureOf({ verb: 'GET', path, body: '', time, nonce }, digestKey)
    const { principal: who, safety: safe, time: when, nonce: mark, digest: sign } = HEADER
    return { headers: { [who]: principal, [safe]: safety, [when]: `${time}`, [mark]: nonce, [sign]: digest } }
  }
  const logout = `/brightloom${LOGOUT}`
  const request = signed(logout)
  expect([await statusOf(logout, request), await statusOf(logout, request)]).toEqual([200, 200])
  const fromElsewhere = { headers: { ...request.headers, [HEADER.device]: 'another phone' } }
  expect(await statusOf(logout, fromElsewhere)).toBe(200)
  expect(await statusOf(`${logout}?`, signed(`${logout}?`))).toBe(401)
})

test('credentials of the storage put new objects below upload/, and nothing else', async () => {
  const credentials = issueCredentials(platform.world, platform.address)
  const put = (key: string, body: string) => {
    const headers: Record<string, string> = {
      'x-oss-content-sha256': 'UNSIGNED-PAYLOAD',
      'x-oss-date': '20250101T000000Z',
      'x-oss-security-token': credentials.securityToken,
    }
    headers.authorization = authorizationOf({ ...credentials, verb: 'PUT', key, headers }, credentials)
    return statusOf(`/objects/${encodeURIComponent(key)}`, { method: 'PUT', headers, body })
  }
  expect(await put('upload/a.txt', 'first')).toBe(200)
  expect(await put('upload/a.txt', 'first')).toBe(200)
  expect(await put('upload/a.txt', 'second')).toBe(409)
  expect(findObject(platform.world, 'upload/a.txt')!.body.toString()).toBe('first')
  expect(await put('upload/large.txt', 'x'.repeat(2_000_000))).toBe(200)
  expect(await put('upload/empty.txt', '')).toBe(200)
  expect(await statusOf('/objects/upload/empty.txt')).toBe(200)
  for (const key of ['demo/fruit.mp4', 'new.txt', 'upload/../new.txt']) expect(await put(key, 'x')).toBe(403)
})

test.each([
  ['demo/fruit.mp4', 1, 'image/jpeg'],
  ['demo/fruit.avi', 0, 'image/jpeg'],
  ['demo/fruit.mp4', 9999, 'image/jpeg'],
  ['upload/broken.mp4', 1, 'image/svg+xml'],
])('the still of %s after %i seconds is an %s', async (key, second, type) => {
  storeObject(platform.world, 'upload/broken.mp4', { type: 'video/mp4', name: '', body: Buffer.from('none') })
  const path = `/objects/${key}?x-oss-process=video/snapshot,t_${second * 1000}`
  expect(await send(path)).toEqual({ status: 200, type })
})
