import { agencyCalls } from '../../app/core/calls/agency'
import { cardApplicationCalls as calls } from '../../app/core/calls/cardApplications'
import { cardEditCalls } from '../../app/core/calls/cardHolder'
import { partnerCalls } from '../../app/pages/mainClerk/calls'
import { teamCountCalls } from '../../app/team/calls'
import { livingCards } from '../cards/cards'
import { roleIn } from '../cards/staff'
import { demoWorld } from '../core/testing'
import { messagesOf } from '../messages/store'

const [OWNER, MANAGER, PARTNER, APPLICANT] = ['1002', '1006', '1005', '1004']
const merchantCode = 'M1001'

test.each([
  ['clerk_apply_agree', 0, 'clerkApplyAgree'],
  ['clerk_apply_disagree', -1, 'clerkApplyDisagree'],
] as const)('%s decides once, for those who manage the cards', async (decision, role, push) => {
  const { world, ask, control } = demoWorld()
  const pushed = jest.spyOn(world.line, 'push')
  control('apply', { kind: 'card', userId: APPLICANT, merchantCode })
  expect(() => control('apply', { kind: 'card', userId: APPLICANT, merchantCode })).toThrow('申请正在审核中')
  const [{ id, name }] = (await ask(calls, 'clerk_apply_list', { skip: 0, limit: 10 }, OWNER))!
  expect(name).toBe('沈若溪')

  const permissionCode = merchantCode
  await expect(ask(calls, 'clerk_apply_list_permission', { permissionCode }, PARTNER)).rejects.toThrow(
    '没有权限',
  )
  await expect(ask(calls, decision, { id }, APPLICANT)).rejects.toThrow('没有权限')
  await ask(calls, decision, { id }, MANAGER)
  await expect(ask(calls, 'clerk_apply_agree', { id }, OWNER)).rejects.toThrow('该申请已处理')

  expect(roleIn(world, merchantCode, APPLICANT)).toBe(role)
  expect(pushed.mock.calls.map(([userId, { extras }]: any) => [userId, extras.type])).toEqual([
    [OWNER, 'clerkApply'],
    [OWNER, 'msgTips'],
    [MANAGER, 'clerkApply'],
    [MANAGER, 'msgTips'],
    [APPLICANT, push],
    [APPLICANT, 'msgTips'],
    // His count of applications has changed, although he has decided none.
    [OWNER, 'msgTips'],
  ])
})

test('whoever needs no review is announced as a partner, not as waiting', async () => {
  const { world, ask, control } = demoWorld()
  await ask(partnerCalls, 'setPartnerSettings', { allowAudit: '1' }, OWNER)
  control('apply', { kind: 'card', userId: APPLICANT, merchantCode })
  expect(messagesOf(world, OWNER, 'system')[0].content).toBe('您的企业有了新合伙人：沈若溪')
  expect(messagesOf(world, MANAGER, 'permission')[0].type).not.toBe('clerkApply')
})

test('whoever is dismissed hears of it, and an enterprise hears who has left', async () => {
  const { world, ask } = demoWorld()
  const cardOf = (userId: string) =>
    livingCards(world).find(one => one.userId === userId && one.merchantCode === merchantCode)!
  await ask(teamCountCalls, 'delectClerk', { id: cardOf(PARTNER).id, merchantCode }, MANAGER)
  expect(messagesOf(world, PARTNER, 'system')[0].content).toBe('杭州青禾鲜果贸易有限公司解除了您的合伙人身份')
  await ask(cardEditCalls, 'clerk_apply_merchant_del', { id: cardOf(MANAGER).id, merchantCode }, MANAGER)
  expect(messagesOf(world, OWNER, 'system')[0].content).toMatch(/删除了名片.*程一诺$/)
})

test('the control files an agency application', async () => {
  const { ask, control } = demoWorld()
  const waiting = async () =>
    (await ask(agencyCalls, 'productAgentPage', { storeCode: merchantCode, statuses: [1] }, OWNER)).count
  const before = await waiting()
  control('apply', { kind: 'agency', userId: '2016', merchantCode })
  expect(await waiting()).toBe(before + 1)
})
