import { failed, succeeded } from './answer'
import { IM_CODES } from './calls/messenger'
import { httpClient } from './httpClient'
import { IM_FAILURE, loginIm } from './im'
import { standIn } from './messenger/standIn'
import { imNative } from './native/im'
import { vault } from './native/vault'
import { nextSession } from './session'
import { d } from './state'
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
  ['is signed in already', '7', true, true],
  ['is not signed in', '7', false, false],
  ['comes after another user, who is still signed in', '8', true, false],
])('a refused login of somebody who %s', async (_, id, isIn, succeeds) => {
  const { login } = setUp('right')
  await loginIm()
  d.user = { id } as User
  jest.spyOn(vault, 'read').mockResolvedValue(JSON.stringify({ userId: id, password: 'right' }))
  login.mockImplementation((_id, _password, _success, failure) => failure('200'))
  jest.spyOn(imNative, 'imIsConnected').mockImplementation(answer => answer(isIn))
  expect((await loginIm()) !== IM_FAILURE).toBe(succeeds)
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
