import { failed, succeeded } from './answer'
import { IM_CODES } from './calls/messenger'
import { httpClient } from './httpClient'
import { IM_FAILURE, loginIm } from './im'
import { standIn } from './messenger/standIn'
import { imNative } from './native/im'
import { vault } from './native/vault'
import { nextSession } from './session'
import { d, load, save } from './state'
import type { User } from './types/user'

const setUp = (keptPassword: string | null) => {
  jest.restoreAllMocks()
  d.user = { id: '7' } as User
  jest
    .spyOn(vault, 'read')
    .mockResolvedValue(keptPassword && JSON.stringify({ userId: '7', password: keptPassword }))
  jest.spyOn(vault, 'write').mockResolvedValue()
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(500, '', ''))
  const fetched = jest
    .spyOn(httpClient, 'get')
    .mockResolvedValue(succeeded({ userId: '7', password: 'right' }, '', ''))
  const login = jest
    .spyOn(imNative, 'imLogin')
    .mockImplementation((_, password, success, failure) =>
      password === 'right' ? success() : failure('202'),
    )
  return { fetched, login }
}

test.each([
  ['right', 0, 1],
  [null, 1, 1],
  ['stale', 1, 2],
])('with the kept password %s, two callers cause %d fetches and %d logins', async (kept, fetches, logins) => {
  const { fetched, login } = setUp(kept)
  expect(await Promise.all([loginIm(), loginIm()])).not.toContain(IM_FAILURE)
  expect([fetched.mock.calls.length, login.mock.calls.length]).toEqual([fetches, logins])
})

test('a password that stays refused is recovered once, and a guest is answered too', async () => {
  const { login } = setUp('stale')
  login.mockImplementation((_id, _password, _success, failure) => failure('202'))
  expect([await loginIm(), login.mock.calls.length]).toEqual([IM_FAILURE, 2])
  d.user = null
  expect(await loginIm()).toBe(IM_FAILURE)
})

test.each([
  ['this user is signed in already, as after a restart', '7', 1, 0],
  ['another user is still signed in', '8', 2, 1],
  ['nobody knows who is signed in', null, 2, 1],
])(
  'where the messenger refuses a second login and %s, the right one is in',
  async (_, last, logins, logouts) => {
    const { login } = setUp('right')
    await save('imUserId', last)
    let isIn = true
    login.mockImplementation((_id, _password, success, failure) => (isIn ? failure('200') : success()))
    jest.spyOn(imNative, 'imIsConnected').mockImplementation(answer => answer(isIn))
    const logOut = jest.spyOn(imNative, 'imLogOut').mockImplementation(() => {
      isIn = false
    })
    expect(await loginIm()).not.toBe(IM_FAILURE)
    expect([login.mock.calls.length, logOut.mock.calls.length]).toEqual([logins, logouts])
    expect(await load('imUserId')).toBe('7')
  },
)

test('whoever is let in after he has signed out is not taken for the next user', async () => {
  const { login } = setUp('right')
  await save('imUserId', '8')
  login.mockImplementation((_id, _password, success) => {
    nextSession()
    success()
  })
  expect(await loginIm()).toBe(IM_FAILURE)
  expect(await load('imUserId')).toBe('7')
})

test('a refused login while nobody is signed in has failed', async () => {
  const { login } = setUp('right')
  login.mockImplementation((_id, _password, _success, failure) => failure('200'))
  jest.spyOn(imNative, 'imIsConnected').mockImplementation(answer => answer(false))
  expect(await loginIm()).toBe(IM_FAILURE)
})

test('a login that still waits for the messenger when the user signs out is not sent', async () => {
  jest.restoreAllMocks()
  const sent = jest.spyOn(standIn, 'imLogin').mockImplementation((_id, _password, success) => success())
  const login = () => new Promise(done => imNative.imLogin('7', 'right', () => done('success'), done))
  const overtaken = login()
  nextSession()
  expect([await overtaken, sent.mock.calls.length]).toEqual([IM_CODES.notSignedIn, 0])
  expect(await login()).toBe('success')
})

test('a login that the host application never answers fails in time, and its late answer is dropped', async () => {
  jest.restoreAllMocks()
  jest.useFakeTimers()
  let answer = () => {}
  jest.spyOn(standIn, 'imLogin').mockImplementation((_id, _password, success) => {
    answer = success
  })
  const outcomes: unknown[] = []
  const note = (outcome: unknown) => outcomes.push(outcome)
  imNative.imLogin('7', 'right', () => note('success'), note)
  await jest.advanceTimersByTimeAsync(30_000)
  answer()
  expect(outcomes).toEqual([IM_CODES.unreachable])
  jest.useRealTimers()
})
