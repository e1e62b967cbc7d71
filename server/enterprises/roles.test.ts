import { orderCalls } from '../../app/core/calls/orders'
import { profileCalls } from '../../app/core/calls/profile'
import { sessionCalls } from '../../app/core/calls/session'
import { demoWorld } from '../core/testing'
import { people } from '../people/people'
import { findEnterprise } from './enterprises'
import { manages } from './roles'

const SHOP = 'M1001'
const MANAGER = '1006'
const PARTNER = '1005'

test('taking the nickname of a manager gains no right, and he keeps his under another', async () => {
  const { ask } = demoWorld()
  const orders = (userId: string) => ask(orderCalls, 'storePage', { storeCode: SHOP }, userId)
  await ask(profileCalls, 'profileEdit', { nickname: '程一诺' }, PARTNER)
  await ask(profileCalls, 'profileEdit', { nickname: '小程' }, MANAGER)
  await expect(orders(PARTNER)).rejects.toThrow('没有该企业的订单管理权限')
  expect((await ask(sessionCalls, 'personalInfoDetail', {}, PARTNER)).merchantPermissions).toBe(0)
  expect((await orders(MANAGER)).count).toBeGreaterThan(0)
})

test.each([
  ['the granted right', 'news', {}, true],
  ['another right', 'orders', {}, false],
  ['what only the owner may do', 'owner', {}, false],
  ['an expired enterprise', 'news', { status: 3 }, false],
  ['an enterprise that is taken down', 'news', { hidden: 1 }, false],
] as const)('a grant and %s', (_, right, state, isAllowed) => {
  const { world, control } = demoWorld()
  const may = (userId: string, code = SHOP) => manages(world, people(world).get(userId)!, code, right)
  control('delegate', { userId: PARTNER, merchantCode: SHOP, rights: ['news'] })
  const shop = Object.assign(findEnterprise(world, SHOP), state)
  expect([may(PARTNER), may(PARTNER, 'M1002'), may(shop.userId)]).toEqual([isAllowed, false, true])
  control('delegate', { userId: PARTNER, merchantCode: SHOP, rights: [] })
  expect(may(PARTNER)).toBe(false)
})
