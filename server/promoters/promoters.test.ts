import { enterpriseCalls } from '../../app/core/calls/enterprise'
import { DAY } from '../../app/core/utils/dates'
import { applicationCalls, promotionBillCalls, relationCalls } from '../../app/promoter/calls'
import { promoterRewardCalls } from '../../app/wallet/promoterIncomeCalls'
import { placeIn } from '../checkin/founding'
import { feeCharge } from '../checkin/paying'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { invitationIn } from './invitations'
import { codeFor, promoterFields, promoters } from './store'
import { CONFIRMED_AGENT, FORMER, PROVISIONAL_AGENT, SECOND_LEVEL, STAR, UPGRADABLE } from './table'

const OUTSIDER = '1001'

const programme = () => {
  const demo = demoWorld()
  const { ask } = demo
  return {
    ...demo,
    apply: (userId: string, ownerCode: string, fromId = '') =>
      ask(applicationCalls, 'biz_promoter_relation_add', { ownerCode, fromId }, userId),
    sums: async (userId: string) => (await ask(enterpriseCalls, 'settlementSum', {}, userId))!,
    bill: async (userId: string) =>
      (await ask(promotionBillCalls, 'promoter_pay_count_detail_mine', { index: 0 }, userId))!,
    team: async (userId: string) =>
      (await ask(
        relationCalls,
        'biz_promoter_relation_user_team_page',
        { levels: 2, pageLimit: 50 },
        userId,
      ))!.list,
    coupons: (status: number) => ask(promoterRewardCalls, 'getPromoterCoupons', { status }, STAR),
  }
}

test('the star has a history, and outsiders have none', async () => {
  const { ask, bill, team, coupons, sums } = programme()
  const members = await team(STAR)
  const rewards = await ask(promoterRewardCalls, 'getIncomePage', { limit: 50 }, STAR)
  const counts = [
    members.length,
    (await bill(STAR)).count,
    rewards.length,
    (await coupons(1)).count,
    (await coupons(2)).count,
  ]
  expect(counts).toEqual([25, 25, 22, 23, 3])
  expect(new Set(rewards.map(one => one.status)).size).toBe(3)
  expect(members.filter(one => one.partner).map(one => [one.id, one.settleAble])).toEqual([
    [CONFIRMED_AGENT, true],
    [PROVISIONAL_AGENT, false],
  ])
  expect((await sums(FORMER)).merchant_waiting).toBeGreaterThan(0)
  expect(await sums(OUTSIDER)).toMatchObject({ merchant_waiting: 0, merchant_withdraw: 0, incomeWait: 0 })
})

test('a promoter can ask for the city of every enterprise', async () => {
  const { ask, control, world } = programme()
  const code = control('promoterCheckin', { promoterCode: '888888', fee: 100 }) as string
  Object.assign(
    findEnterprise(world, code),
    placeIn({ lat: '31.23', lng: '121.47', addr: '上海市滨河路214号' }),
  )
  const cities = (await ask(relationCalls, 'biz_promoter_relation_user_city_list', {}, STAR))!
  expect(cities.map(city => city.name)).toContain('上海')
})

test('an application needs the code of a promoter in force who is not the applicant or below him', async () => {
  const { apply, control, world } = programme()
  await expect(apply(OUTSIDER, 'nobody')).rejects.toThrow('邀请码不存在')
  await expect(apply(OUTSIDER, codeFor(FORMER))).rejects.toThrow('邀请码不存在')
  control('promoterCancel', { userId: STAR })
  await expect(apply(STAR, '888888')).rejects.toThrow('自己的邀请码')
  await expect(apply(STAR, codeFor(SECOND_LEVEL))).rejects.toThrow('下级')
  await apply(OUTSIDER, codeFor(SECOND_LEVEL), UPGRADABLE)
  await expect(apply(OUTSIDER, codeFor(SECOND_LEVEL))).rejects.toThrow('审核中')
  expect(promoterFields(world, OUTSIDER)).toEqual({ promoter: 2 })
  world.clock.advance(20_000)
  expect(promoterFields(world, OUTSIDER)).toEqual({ promoter: 1, promoterCode: codeFor(OUTSIDER) })
  // Only somebody who may expand teams counts as the one who invited.
  expect(promoters(world).get(OUTSIDER)).toMatchObject({ ownerId: SECOND_LEVEL, fromId: undefined })
})

test.each([
  ['邀请人不认识您', '邀请人不认识您'],
  [undefined, '请修改资料后重新申请'],
])('an applicant who is refused because of %j reads %s', async (reason, content) => {
  const { apply, control, world } = programme()
  await apply(OUTSIDER, '888888')
  control('promoterReview', { userId: OUTSIDER, pass: false, reason })
  expect(messagesOf(world, OUTSIDER, 'system')[0]).toMatchObject({ type: 'promoterDisagree', content })
})

test.each([
  ['a promoter', UPGRADABLE, '推广员资格已取消'],
  ['an agent', CONFIRMED_AGENT, '推广员和个人代理资格已取消'],
])('%s whose role ends reads so once', (_, userId, title) => {
  const { world, control } = programme()
  const before = messagesOf(world, userId, 'system').length
  control('promoterCancel', { userId })
  const told = messagesOf(world, userId, 'system')
  expect([told.length, told[0].title]).toEqual([before + 1, title])
})

test('an agent is provisional until he has brought three more enterprises', async () => {
  const { ask, control, world, team } = programme()
  const apply = (userId: string, idCardBack = 'back.jpg') =>
    ask(applicationCalls, 'biz_user_agent_partner_apply', { idCardFront: 'front.jpg', idCardBack }, userId)
  const member = async () => (await team(STAR)).find(one => one.id === UPGRADABLE)
  await expect(apply(SECOND_LEVEL)).rejects.toThrow('不满足')
  await expect(apply(UPGRADABLE, '')).rejects.toThrow('照片')
  expect(await apply(UPGRADABLE)).toMatchObject({ status: 2 })
  world.clock.advance(20_000)
  expect(await member()).toMatchObject({ partner: 1, settleAble: false })
  for (let n = 0; n < 3; n++) control('promoterCheckin', { promoterCode: codeFor(UPGRADABLE), fee: 100 })
  expect(await member()).toMatchObject({ settleAble: true, merchants: 6 })
  world.clock.advance(400 * DAY)
  expect(await member()).toMatchObject({ settleAble: true })
})

test('a fee is shared on three levels, each share cut down to whole fen', async () => {
  const { control, sums, ask } = programme()
  const teamIncome = async () =>
    (await ask(relationCalls, 'biz_promoter_relation_user_info', {}, STAR))!.income!.sumYearLowerUnder!
  const before = await teamIncome()
  control('promoterCheckin', { promoterCode: codeFor(SECOND_LEVEL), fee: 399_949 })
  const pending = await Promise.all([SECOND_LEVEL, CONFIRMED_AGENT, STAR].map(sums))
  expect(pending.map(one => one.merchant_pending)).toEqual([79_989, 19_997, 7998])
  expect((await teamIncome()) - before).toBe(7998)
})

test('a paid renewal credits the fee less its coupon and without packages, and the coupon names the enterprise', async () => {
  const { world, bill, coupons } = programme()
  const order = { promoterCode: '888888', ticketCode: 'TL8806', services: '[{"code":"merchant.live.time"}]' }
  feeCharge('renew')(world, people(world).get('2008')!, order).settle('WEIXIN_GZH')
  expect((await bill(STAR)).list[0]).toMatchObject({
    promoterIncome: 49_600,
    payTypeName: '素时-续费年费',
    type: 'year',
  })
  expect((await coupons(2)).list.at(-1)).toMatchObject({
    code: 'TL8806',
    merchantName: '广州素时服饰有限公司',
  })
})

test('a check-in turns the rewards that have not expired into income', async () => {
  const { control, sums, world } = programme()
  const { incomeWait: all } = await sums(STAR)
  world.clock.advance(DAY)
  const { incomeWait: left } = await sums(STAR)
  expect(left).toBeLessThan(all!)
  control('promoterCheckin', { promoterCode: '888888', fee: 1000 })
  expect(await sums(STAR)).toMatchObject({ incomeWait: 0, merchant_pending: left! + 200 })
})

test.each([
  ['biz_promoter_relation_user_merchant_list', { userId: CONFIRMED_AGENT }],
  ['biz_promoter_relation_user_merchant_count', { userId: CONFIRMED_AGENT }],
  ['biz_promoter_relation_user_city_list', { userId: UPGRADABLE }],
  ['biz_promoter_relation_user_info', { userId: CONFIRMED_AGENT }],
  ['biz_promoter_relation_user_lower_info', { userId: STAR, lowerId: CONFIRMED_AGENT }],
  ['biz_promoter_relation_user_team_page', { userId: STAR }],
  ['cloud_kpi_user_relation_info', { userId: STAR, filter: '888888' }],
] as const)('%s tells a promoter nothing of those above or beside him', async (name, params) => {
  const asked = programme().ask(relationCalls, name, params, SECOND_LEVEL)
  await expect(asked).rejects.toMatchObject({ resultCode: 'promoter.forbidden' })
})

test('the third level below a promoter is out of his reach', async () => {
  const { apply, world, ask } = programme()
  await apply(OUTSIDER, codeFor(SECOND_LEVEL))
  world.clock.advance(20_000)
  await expect(
    ask(relationCalls, 'biz_promoter_relation_user_info', { userId: OUTSIDER }, STAR),
  ).rejects.toThrow('无权')
  const page = await ask(
    relationCalls,
    'biz_promoter_relation_user_team_page',
    { userId: SECOND_LEVEL },
    STAR,
  )
  expect(page!.list).toEqual([])
})

test.each([
  [
    { scene: 'U6001$888888$c' },
    '顾星河邀请您入驻汀岚云集品牌厂家 邀请码：888888。在 App 的“我的”中点“立即入驻”，把它填入“邀请码”',
  ],
  [
    { key: 'edit365', promoterCode: '888888', clerkName: '小王' },
    '顾星河邀请您开通智能名片 受邀人：小王，邀请码：888888',
  ],
  [{ key: 'goodsDetail', promoterCode: '888888' }, null],
])('the page behind a code names the invitation: %j', (params, text) => {
  const shown = invitationIn(demoWorld().world, params)
  expect(shown && `${shown.title} ${shown.text}`).toBe(text)
})
