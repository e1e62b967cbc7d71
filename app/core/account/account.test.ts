import AsyncStorage from '@react-native-async-storage/async-storage'
import { seal, serverKey, unseal } from '../../../server/core/keys'
import { listen } from '../events'
import { interfaceGlobals } from '../interfaceGlobals'
import { imNative } from '../native/im'
import { vault } from '../native/vault'
import { nextSession } from '../session'
import { d, saves } from '../state'
import { storage } from '../storage'
import { configureStore } from '../store'
import type { User } from '../types/user'
import { keepUser } from './keepUser'
import { UNSAVED } from './keyExchange'
import { logout } from './logout'
import { profile } from './profile'
import { login, register } from './register'

type Reply = { status?: number; resultCode?: string; message?: string; data?: unknown }

/** Answers of the platform by the end of their path; a promise answers when it is fulfilled. */
let replies: Record<string, (params: URLSearchParams) => Reply | Promise<Reply>>
const asked: string[] = []

const platform = async (address: string, init: { body?: string } = {}) => {
  const { pathname, searchParams } = new URL(address)
  asked.push(`${pathname} ${init.body ?? searchParams}`)
  const path = Object.keys(replies).find(end => pathname.endsWith(end))
  const { status = 200, ...record } =
    (await replies[path ?? '']?.(new URLSearchParams(init.body ?? ''))) ?? {}
  return { status, json: async () => record, text: async () => JSON.stringify(record) }
}

const person = (id: string) => ({ id, username: `u${id}`, nickname: `用户${id}` })
const session = (id: string) => ({ principal: `p${id}`, digestKey: `secret${id}`, safety: 's' })

const later = () => {
  let answer: (reply: Reply) => void = () => undefined
  const promise = new Promise<Reply>(done => {
    answer = done
  })
  return { promise, answer }
}

const kept = (key: string) => new Promise(done => storage.getItem(key, (_, text) => done(text)))

/** The platform's answer to a login: the session's secret under the key that came with the request. */
const loginReply = (id: string) => (params: URLSearchParams) => ({
  data: {
    ...session(id),
    digestKey: undefined,
    id,
    ssdid: id,
    salt: seal(`secret${id}`, unseal(params.get('key')!)),
  },
})

beforeEach(() => {
  global.fetch = platform as any
  asked.length = 0
  replies = {}
  nextSession()
  Object.assign(d, { user: null, http: null, rsa: serverKey, rsaKey: undefined, ssdid: null })
})

test("a user's record that comes after the logout is not kept", async () => {
  Object.assign(d, { user: person('1'), http: session('1') })
  const slow = later()
  replies = { '/info/detail': () => slow.promise }
  const loading = profile()
  await logout()
  slow.answer({ data: person('1') })
  expect((await loading).success).toBe(true)
  expect([d.user, await kept('user')]).toEqual([null, 'null'])
})

test.each([
  ['13800000009', 1],
  ['', 0],
])('the phone number "%s" reaches every place that holds the user', async (phone, certPhoneStatus) => {
  const before = { ...person('1'), phone: '13800000001' } as User
  await keepUser(before)
  await keepUser({ ...before, phone })
  const stored = JSON.parse((await kept('user')) as string)
  const shown = configureStore().getState().UserInfoReducer
  expect([d.user?.phone, stored.phone, shown?.phone]).toEqual([phone, phone, phone])
  expect(d.certPhoneStatus).toBe(certPhoneStatus)
})

test('a phone without any room shows a changed record, and says why nobody can sign in', async () => {
  const write = jest.mocked(AsyncStorage.setItem)
  const writes = write.getMockImplementation()
  write.mockRejectedValue(new Error('full'))
  Object.assign(d, { user: person('1'), http: session('1') })
  replies = { '/info/detail': () => ({ data: { ...person('1'), nickname: '新名字' } }) }
  expect(await profile()).toMatchObject({ success: false, data: { nickname: '新名字' } })
  expect(d.user?.nickname).toBe('新名字')

  Object.assign(d, { user: null, http: null })
  replies = { '/login/phone': loginReply('2'), '/info/detail': () => ({ data: person('2') }) }
  expect(await login('13800000002', 'pass')).toMatchObject({ success: false, message: UNSAVED })
  expect(d.user).toBeNull()
  write.mockImplementation(writes)
})

test("a refusal of the former user's request does not log out the next one", async () => {
  Object.assign(d, { user: person('1'), http: session('1') })
  const slow = later()
  replies = { '/info/detail': () => slow.promise }
  const failures: unknown[] = []
  const loading = profile(null, (...values) => failures.push(values))
  await logout()
  replies = { '/login/phone': loginReply('2'), '/info/detail': () => ({ data: person('2') }) }
  await login('13800000002', 'pass')
  const heard = jest.fn()
  const stop = listen('http', heard)
  slow.answer({ status: 401, resultCode: 'shiro.token.invalid.error', message: '过期' })
  await loading
  stop()
  expect(d.user?.id).toBe('2')
  expect(heard).not.toHaveBeenCalled()
  expect(failures).toEqual([[401, 'shiro.token.invalid.error', '过期', null]])
})

test("a logout forgets what the features have kept, and leaves what is the phone's own", async () => {
  Object.assign(d, { user: person('1'), http: session('1'), pendingNoticeMerchantCode: 'M1' })
  // The phone's store has neither of these two.
  const { LivePushRoomSoundSettingList: sounds } = d
  Object.assign(d, { LivePushRoomSoundSettingList: sounds.map(sound => ({ ...sound, value: 0 })), lng: 120 })
  await saves([
    ['searchRecords', ['荔枝']],
    ['groupListOwners', ['2']],
    ['guideEnded', true],
  ])
  await logout()
  expect([d.LivePushRoomSoundSettingList, d.lng]).toEqual([sounds, 120])
  expect([d.searchRecords, d.groupListOwners, d.pendingNoticeMerchantCode]).toEqual([
    null,
    undefined,
    undefined,
  ])
  expect([await kept('searchRecords'), await kept('groupListOwners')]).toEqual([null, null])
  expect([d.guideEnded, await kept('guideEnded')]).toEqual([true, 'true'])
})

test('every logout leaves the messenger', async () => {
  const left = jest.spyOn(imNative, 'imLogOut')
  Object.assign(d, { user: person('1'), http: session('1') })
  await logout()
  expect(left).toHaveBeenCalledTimes(1)
})

test('many lost calls make one logout, and a slow one spares the session made meanwhile', async () => {
  const left = jest.spyOn(imNative, 'imLogOut').mockClear()
  Object.assign(d, { user: person('1'), http: session('1') })
  const slow = later()
  replies = { '/logout': () => slow.promise }
  const first = logout()
  const second = logout()
  replies = { '/login/phone': loginReply('2'), '/info/detail': () => ({ data: person('2') }) }
  await login('13800000002', 'pass')
  slow.answer({})
  await Promise.all([first, second])
  expect(asked.filter(line => line.includes('/logout'))).toHaveLength(1)
  expect([d.user?.id, d.http?.digestKey]).toEqual(['2', 'secret2'])
  expect(left).not.toHaveBeenCalled()
})

test('the next user inherits neither the card nor the enterprise that was open', async () => {
  Object.assign(d, { user: person('1'), http: session('1') })
  Object.assign(interfaceGlobals, { currentClerkId: '7001', currentMerchantCodeInClerk: 'M1001' })
  await logout()
  expect(interfaceGlobals).toMatchObject({ currentClerkId: '', currentMerchantCodeInClerk: '' })
})

describe('registration', () => {
  const open = (done: (...values: unknown[]) => void) =>
    register('13800000003', '123456', false, 'tel:1', 'my-password', '名', '名', 1, '', done, done)

  test('sends the password and a fresh key encrypted', async () => {
    let key = ''
    replies = {
      '/register': params => {
        key = unseal(params.get('key')!)
        return loginReply('3')(params)
      },
      '/info/detail': () => ({ data: person('3') }),
    }
    await open(() => undefined)
    expect(key).toHaveLength(16)
    expect(asked.join()).not.toContain('my-password')
    expect(d.http).toEqual(session('3'))
    expect(await vault.read('http')).toContain('secret3')
    expect(await kept('http')).toBeNull()
  })

  test('fails on a secret that does not decrypt, and leaves the credentials', async () => {
    d.http = session('0')
    replies = { '/register': () => ({ data: { ...session('3'), id: '3', salt: 'bm90aGluZw==' } }) }
    const answers: unknown[] = []
    await open((...values) => answers.push(values))
    expect(answers).toEqual([[500, 'login.error', '注册失败!', null]])
    expect(d.http).toEqual(session('0'))
  })

  test('puts the former credentials back when the record cannot be loaded', async () => {
    replies = {
      '/register': loginReply('3'),
      '/info/detail': () => ({ status: 500, resultCode: 'busy', message: '繁忙' }),
    }
    const answers: unknown[] = []
    await open((...values) => answers.push(values))
    expect(answers).toEqual([[500, 'busy', '繁忙', null]])
    expect([d.http, d.user]).toEqual([null, null])
  })
})
