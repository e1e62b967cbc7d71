import { delegationCalls } from '../../app/core/calls/delegation'
import { merchantCalls } from '../../app/core/calls/merchants'
import { demoWorld } from '../core/testing'
import { goodsOnSale } from '../goods/query'

const [PARTNER, DELEGATE] = ['1005', '1006']
const merchantCode = 'M1001'

test('a takedown hides the goods, and only staff learn its reason', async () => {
  const { world, ask, control } = demoWorld()
  const reason = async (userId?: string) =>
    (await ask(merchantCalls, 'merchantInfo', { merchantCode }, userId)).reason
  control('takedown', { merchantCode, hidden: 1, reason: '资质过期' })
  expect(await Promise.all([PARTNER, '1001', undefined].map(reason))).toEqual([
    '资质过期',
    undefined,
    undefined,
  ])
  expect(goodsOnSale(world, { storeCode: merchantCode })).toEqual([])
  control('takedown', { merchantCode, hidden: 0 })
  expect(await reason(PARTNER)).toBeUndefined()
})

test('the lists of rights are the asker’s own, and call a deregistered enterprise -1', async () => {
  const { ask, control } = demoWorld()
  control('delegate', { userId: PARTNER, merchantCode: 'M1023', rights: ['news'] })
  const asked = { userId: DELEGATE, merchantCode }
  expect(await ask(delegationCalls, 'biz_user_merchant_permission_list', asked, PARTNER)).toEqual([])
  expect(
    await ask(delegationCalls, 'biz_user_merchant_permission_list_merchant', asked, PARTNER),
  ).toMatchObject([{ code: 'M1023', status: -1 }])
})
