import { delegationCalls } from '../../app/core/calls/delegation'
import { feedCalls } from '../../app/core/calls/feeds'
import { merchantCalls } from '../../app/core/calls/merchants'
import { newsCalls } from '../../app/core/calls/news'
import { demoWorld } from '../core/testing'
import { goodsOnSale } from '../goods/query'
import { messagesOf } from '../messages/store'
import { isPublished, news } from '../news/store'
import { findEnterprise } from './enterprises'

const [OWNER, PARTNER, DELEGATE] = ['1002', '1005', '1006']
const merchantCode = 'M1001'

test('a takedown hides the goods and is told to the owner; only staff learn its reason', async () => {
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
  const told = messagesOf(world, OWNER, 'system').map(one => one.content)
  expect(told.slice(0, 2)).toEqual(['您的企业已恢复上架', '您的企业已被平台下架，原因：资质过期'])
})

test.each([
  ['under audit', { status: 2 }],
  ['expired', { status: 3 }],
  ['refused', { status: 4 }],
  ['taken down', { hidden: 1 }],
] as const)('the posts and videos of an enterprise that is %s are for its people alone', async (_, state) => {
  const { world, ask } = demoWorld()
  const postId = news(world).find(one => one.merchantCode === merchantCode && isPublished(one))!.id
  const seen = async (userId?: string) => {
    const [feed, own, videos, post] = await Promise.all([
      ask(merchantCalls, 'bizUserMerchantNewPage', { merchantCode }, userId),
      ask(newsCalls, 'bizUserMerchantNewList', { merchantCode, hidden: '0' }, userId),
      ask(feedCalls, 'getVideoListAsync', { merchantCode }, userId),
      ask(newsCalls, 'bizUserMerchantNewInfo', { newsId: postId }, userId).catch(() => null),
    ])
    return [feed.list.length, own.length, videos.list.length, post && 1].map(Boolean)
  }
  expect(await seen()).toEqual([true, true, true, true])
  Object.assign(findEnterprise(world, merchantCode), state)
  expect(await seen()).toEqual([false, false, false, false])
  expect(await seen('1002')).toEqual([false, true, false, true])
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
