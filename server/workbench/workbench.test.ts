import { sessionCalls } from '../../app/core/calls/session'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { demoWorld } from '../core/testing'
import { storeOf } from '../trade/deals'
import { ordersFor } from '../trade/orderQuery'

const SHOP = 'M1001'
const OWNER = '1002'

test('figures are asked for the whole enterprise unless somebody is named', () => {
  const { getOverview, getManagementSas } = mainMineApi
  expect(getOverview.pack({ merchantCode: SHOP })).toEqual({ merchantCode: SHOP, userId: '' })
  expect(getManagementSas.pack({ merchantCode: SHOP, userId: OWNER }).type).toBe('merchant')
})

test('the owner sees the whole enterprise, a partner his own people, others nothing', async () => {
  const { ask, world } = demoWorld()
  const sas = (userId: string) => ask(mainMineApi, 'getManagementSas', { userId, merchantCode: SHOP }, userId)
  expect(await sas(OWNER)).toMatchObject({ role_1_count: 5, role_0_count: 17 })
  expect(await sas('1006')).toMatchObject({ role_1_count: 0, role_0_count: 5 })
  await expect(sas('1001')).rejects.toThrow('您不是该企业的成员')

  const customers = async (userId: string) =>
    (await ask(mainMineApi, 'getOverview', { merchantCode: SHOP, userId: '' }, userId))!
  const buyers = new Set(ordersFor(world, storeOf(SHOP), { statuses: '[2,3,5]' }).map(({ user }) => user.id))
  expect((await customers(OWNER)).sum_customerCount).toBe(buyers.size)
  // Five customers are his own, ten those of the shared partners under him.
  expect((await customers('1006')).sum_customerCount).toBe(15)
  expect((await customers('3117')).sum_customerCount).toBe(0)
})

test('only the owner reads the turnover of an enterprise and its branches', async () => {
  const { ask } = demoWorld()
  const turnover = (userId: string) =>
    ask(mainMineApi, 'getMainStoreSas', { merchantCode: SHOP }, userId).then(({ amount }) => amount)
  expect(await turnover(OWNER)).toBeGreaterThan(0)
  for (const partner of ['1005', '1006']) await expect(turnover(partner)).rejects.toThrow('没有权限')
})

test('the staff card is for all members; rights are those that the owner gave', async () => {
  const { ask } = demoWorld()
  const auth = async (userId: string) => {
    const answer = await ask(mainMineApi, 'getAuthInUser', { userId, merchantCode: SHOP }, userId)
    return [answer.merchantUser, answer.permissions.map(({ permissionStr }) => permissionStr).join()]
  }
  expect(await Promise.all([OWNER, '1006', '1005'].map(auth))).toEqual([
    [true, ''],
    [true, '商品管理,订单管理,货源管理,名片管理,动态管理'],
    [true, ''],
  ])
})

test('the workbench offers enterprise functions to owners only', async () => {
  const { ask } = demoWorld()
  const config = (userId: string) => ask(sessionCalls, 'personalInfoDetail', {}, userId)
  expect(await config('1001')).toMatchObject({ merchants: [], myMerchant: {}, mySolution: false })
  expect((await config(OWNER)).myMerchant).toMatchObject({ live: true, goods: true, product: true })
  // Who has a smart card alone sells too.
  expect((await config('2013')).myMerchant).toMatchObject({ goods: true, order: true })
  // The check-in of this one is not paid.
  expect((await config('1007')).myMerchant).toEqual({})
})
