import { finishLogin, type LoginOptions } from '../account/login/finishLogin'
import { isLeaving, logout } from '../core/account/logout'
import { listen } from '../core/events'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import type { User } from '../core/types/user'
import { PUSH_OPENINGS } from './pushOpenings'
import { handleFailure } from './sessionFailure'

jest.mock('../core/account/reachUser', () => ({ reachUser: async () => {} }))
jest.mock('../core/im', () => ({ ...jest.requireActual('../core/im'), imLogin: async () => {} }))

const signIn = (id: string) => {
  d.user = { id, merchants: [{}] } as User
}

test.each([
  ['the same user', '7', ['Login', 'CustomerOrderDetail'], true],
  ['somebody else', '8', ['Login'], false],
])('what was tapped with an expired session opens after the login of %s', async (_, id, opened, isAsked) => {
  global.fetch = jest.fn(async () => new Response('{}')) as typeof fetch
  const views: { name?: string; options?: unknown }[] = []
  const roles = jest.fn()
  const stops = [
    listen('NavView', view => void (view.func !== 'pop' && views.push(view))),
    listen('ChooseClient', roles),
  ]
  signIn('7')
  PUSH_OPENINGS.orderNotificationOpen?.({ orderCode: 'O1', role: 'customer' })
  const [tapped] = views.splice(0)
  expect(tapped.name).toBe('CustomerOrderDetail')

  handleFailure(JSON.stringify({ status: 401, resultCode: '', message: '' }))
  await new Promise<void>(done => listen('Logout', () => setImmediate(done)))
  signIn(id)
  await finishLogin(views[0].options as LoginOptions)
  for (const stop of stops) stop()
  expect(views.map(({ name }) => name)).toEqual(opened)
  expect(roles).toHaveBeenCalledWith({ notSwitchClient: isAsked })
})

test('a refused login leaves the guest where he signs in', async () => {
  d.user = null
  d.scenes = [{ routeName: 'MineProfile' }, { routeName: 'LoginPhone' }] as typeof d.scenes
  const opened = jest.fn()
  const stop = listen('NavView', opened)
  handleFailure(JSON.stringify({ status: 401, resultCode: '', message: '' }))
  await new Promise(setImmediate)
  stop()
  expect(opened).not.toHaveBeenCalled()
})

test.each([
  [403, '<html>blocked</html>', false],
  [403, '{"message":"Forbidden"}', false],
  [403, '{"resultCode":"auth.denied"}', true],
  [401, '<html>login</html>', true],
])('an answer of status %i, %s, signs out: %s', async (status, body, isEnding) => {
  global.fetch = jest.fn(async () => new Response(body, { status })) as typeof fetch
  signIn('7')
  const stop = listen('http', handleFailure)
  await httpClient.get('http://platform/path')
  stop()
  expect(isLeaving()).toBe(isEnding)
  await logout()
})
