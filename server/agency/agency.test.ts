/*
 * Follows an agency, the right of one enterprise to sell the sources of a brand, from application
 * to end. The tests act through the endpoints as the owner of one side, then look at the stored
 * agency, the messages and the pushes of the other side. `market` builds a new demo world each
 * time, so no test depends on the agencies or the clock of another. In the statuses checked here,
 * 1 is waiting, 2 accepted and 0 ended.
 */
import { agencyCalls } from '../../app/core/calls/agency'
import { goodsCalls } from '../../app/core/calls/goods'
import { messageCalls } from '../../app/core/calls/messages'
import { payCalls } from '../../app/core/calls/payCalls'
import { sourceCalls } from '../../app/core/calls/sources'
import { shelfCalls } from '../../app/goods/calls'
import { billCalls } from '../../app/wallet/calls'
import { sessions } from '../core/sessions'
import { demoWorld } from '../core/testing'
import { payOrderOf, settlePayOrder } from '../gateway/payOrders'
import { sourcesFor } from '../goods/sourceQuery'
import { findSource } from '../goods/store'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { goodsOfAgency, openAgenciesOf, openAgency, type StoredAgency } from './store'

const AGENT = { code: 'M1009', owner: '2009' }
const BRAND = { code: 'M1002', owner: '2002' }

/**
 * `offered` holds codes of the brand's sources that are open to agents. `apply` goes through the
 * endpoint, which returns null, and therefore fetches the stored agency afterwards; a refused
 * application throws before that.
 */
const market = () => {
  const demo = demoWorld()
  const { world, ask } = demo
  const offered = sourcesFor(world, { storeCode: BRAND.code, isChannel: '1' }).map(one => one.code)
  const apply = async (productCode: string, { code, owner } = AGENT) => {
    await ask(agencyCalls, 'productAgentNew', { agentCode: code, productCode }, owner)
    return openAgency(world, code, productCode)!
  }
  return { ...demo, offered, apply }
}

test('of two applications one is withdrawn and one accepted, each by its own side only', async () => {
  const { world, ask, offered, apply } = market()
  // The spy has to be in place before the first application, or the push that tells the brand
  // about it would be missed.
  const push = jest.spyOn(world.line, 'push')
  const [first, second] = [await apply(offered[0]), await apply(offered[1])]
  const cancel = (user: string) =>
    ask(agencyCalls, 'productAgentCancelAgent', { productAgentCode: first.code }, user)
  const accept = (codes: string[], user: string) =>
    ask(agencyCalls, 'productAgentSetStatus', { productAgentCodes: codes, status: 2 }, user)
  await expect(cancel(BRAND.owner)).rejects.toThrow('没有权限')
  await expect(accept([second.code], AGENT.owner)).rejects.toThrow('没有权限')
  await cancel(AGENT.owner)
  // The batch names the waiting application first and the withdrawn one second. It must fail as a
  // whole: had it accepted the first before stumbling over the other, the next line would be
  // refused as already handled.
  await expect(accept([second.code, first.code], BRAND.owner)).rejects.toThrow('已处理')
  await accept([second.code], BRAND.owner)

  const query = { agentCode: AGENT.code, statuses: [2] }
  const { list } = await ask(agencyCalls, 'productAgentMyPage', query, AGENT.owner)
  expect(list.map(one => one.code)).toEqual([second.code])
  // Reduces each push to recipient, type and role, so the checks do not depend on its wording.
  const notices = push.mock.calls.map(([user, { extras }]: any) => [user, extras.type, extras.data?.role])
  expect(notices).toContainEqual([BRAND.owner, 'newProductAgent', 'store'])
  expect(notices).toContainEqual([AGENT.owner, 'productAgentAccepted', 'agent'])

  // Counts accepted agencies the agent has not looked at yet: 1 after the acceptance, 0 once he
  // has opened the list.
  const unseen = async () =>
    (await ask(messageCalls, 'messageUnReadCountTips', {}, AGENT.owner)).waitingReleaseEventCount
  expect(await unseen()).toBe(1)
  await ask(agencyCalls, 'updateIsDraftReaded', { storeCode: AGENT.code }, AGENT.owner)
  expect(await unseen()).toBe(0)
})

test('applications that are refused', async () => {
  const { world, ask, offered, apply } = market()
  // A source that the brand sells only by itself, needed for the refusal of sources not open to
  // agents.
  const [selfSold] = sourcesFor(world, { storeCode: BRAND.code, sourceTypes: '["self_sell"]' })
  await apply(offered[0])
  await expect(apply(offered[0])).rejects.toThrow('已申请代理')
  await expect(apply(offered[0], BRAND)).rejects.toThrow('自己的货源')
  await expect(apply(selfSold.code)).rejects.toThrow('未开放代理')
  await expect(apply(offered[1], { ...AGENT, owner: '1001' })).rejects.toThrow('没有权限')
  // Compared by result code and not by text, unlike the refusals above.
  await expect(apply(offered[0], { code: 'M1018', owner: '2018' })).rejects.toMatchObject({
    resultCode: 'agent_level_error',
  })
  const all = () =>
    ask(agencyCalls, 'productAgentNewAll', { agentCode: AGENT.code, storeCode: BRAND.code }, AGENT.owner)
  // The two calls run one after the other. The first applies for all offered sources except the
  // one already applied for; the second finds each of them open and files nothing. With five
  // sources that makes 4 and 0.
  expect([(await all()).length, (await all()).length]).toEqual([offered.length - 1, 0])
})

test('a brand of which nobody is signed in accepts after a minute', async () => {
  const { world, offered, apply } = market()
  const unattended = await apply(offered[0])
  // Moves the clock of the world by 60,000 milliseconds, so the test does not really wait. The
  // first application is accepted here, while no session of the brand exists.
  world.clock.advance(60_000)
  sessions(world).set('brand', { person: people(world).get(BRAND.owner), expired: false } as any)
  const attended = await apply(offered[1])
  world.clock.advance(60_000)
  expect([unattended.status, attended.status]).toEqual([2, 1])
})

test('an ended agency takes its goods off the shelf for good', async () => {
  const { world, ask } = market()
  const [agency] = openAgenciesOf(world, 'M1018')
  const [goods] = goodsOfAgency(world, agency)
  // The list leaves out agencies whose goods are published unless asked for them, so a count of 0
  // shows that this agent has published everything he holds.
  const unpublished = await ask(agencyCalls, 'productAgentMyPage', { agentCode: 'M1018' }, '2018')
  expect(unpublished.count).toBe(0)
  await ask(goodsCalls, 'productAgentCancelAll', { agentCode: 'M1018', storeCode: agency.storeCode }, '2018')
  expect([agency.status, goods.status]).toEqual([0, 2])
  // Ending the agency took the goods off the shelf, and the agent cannot put them back by himself,
  // because shelving asks for the agency again.
  const shelving = ask(shelfCalls, 'eventUpdateStatus', { code: goods.code, status: 1 }, '2018')
  await expect(shelving).rejects.toThrow('代理权')
})

const both = { agentCode: AGENT.code, storeCode: BRAND.code }

/**
 * `first` is an accepted agency and `waiting` an application still undecided; each case picks the
 * one it acts on.
 */
type Act = (
  market: Pick<ReturnType<typeof demoWorld>, 'ask'> & Record<'first' | 'waiting', StoredAgency>,
) => unknown

// Each row names what happens, the side that is told, a part of the text it reads, and the act,
// which is carried out by the other side.
test.each<[string, typeof AGENT, string, Act]>([
  [
    'an agent quits a brand',
    BRAND,
    '不再代理您的「A」等2个货源',
    ({ ask }) => ask(goodsCalls, 'productAgentCancelAll', both, AGENT.owner),
  ],
  [
    'an agent gives up a source',
    BRAND,
    '不再代理您的「A」',
    ({ ask, first }) =>
      ask(agencyCalls, 'productAgentCancelAgent', { productAgentCode: first.code }, AGENT.owner),
  ],
  [
    'a brand ends a cooperation',
    AGENT,
    '结束了您对「A」等2个货源的代理，相关商品已下架',
    ({ ask }) => ask(agencyCalls, 'productAgentRejectAll', both, BRAND.owner),
  ],
  [
    'a brand ends one agency',
    AGENT,
    '结束了您对「A」的代理，相关商品已下架',
    ({ ask, first }) =>
      ask(agencyCalls, 'productAgentReject', { ...both, productCode: first.productCode }, BRAND.owner),
  ],
  [
    'a source is deleted',
    AGENT,
    '结束了您对「A」的代理，相关商品已下架',
    ({ ask, first }) => ask(sourceCalls, 'productCancel', { productCode: first.productCode }, BRAND.owner),
  ],
  [
    'a source with a waiting application is deleted',
    AGENT,
    '关闭了您对「C」的代理申请',
    ({ ask, waiting }) =>
      ask(sourceCalls, 'productCancel', { productCode: waiting.productCode }, BRAND.owner),
  ],
])('when %s, the other side reads so once', async (_, told, content, act) => {
  const { world, ask, offered, apply } = market()
  const filed = [await apply(offered[0]), await apply(offered[1]), await apply(offered[2])]
  // Names the sources A, B and C in the order of application, so the texts in the table can be
  // exact.
  for (const [place, { productCode }] of filed.entries()) findSource(world, productCode).name = 'ABC'[place]
  const [first, second, waiting] = filed
  const productAgentCodes = [first.code, second.code]
  // A and B are accepted while C keeps waiting. Hence a text about the whole relation speaks of 2
  // sources and not 3.
  await ask(agencyCalls, 'productAgentSetStatus', { productAgentCodes, status: 2 }, BRAND.owner)
  const count = () => messagesOf(world, told.owner, 'system').length
  // Counted after the acceptance, because that already sends the agent a message of its own.
  const before = count()
  await act({ ask, first, waiting })
  expect(messagesOf(world, told.owner, 'system')[0].content).toContain(content)
  // One message is allowed even where two agencies end together, so the notices have to be
  // gathered for each recipient.
  expect(count()).toBe(before + 1)
})

// Two purchases lift the cap: a higher limit for the same enterprise, or an upgrade of its type.
test.each([
  ['agentLevel', { storeCode: 'M1018' }],
  ['upgrade', { merchantType: 'channel' }],
] as const)(
  'an agent at its cap of brands applies to one more once it has paid for %s',
  async (kind, choice) => {
    const { world, ask, offered, apply } = market()
    const agent = { code: 'M1018', owner: '2018' }
    await expect(apply(offered[0], agent)).rejects.toThrow('最多可代理1个品牌厂家')
    await ask(payCalls, kind, { ...choice, frpCode: 'WEIXIN_APP' }, agent.owner)
    // Plays the part of the payment service. Asking to pay only opens the order, and the cap rises
    // when it is settled.
    settlePayOrder(payOrderOf(world, one => one.userId === agent.owner)!, world)
    expect(await apply(offered[0], agent)).toBeTruthy()
  },
)

test('the fee for more brands is a bill in the wallet of whoever paid it', async () => {
  const { world, ask } = market()
  const choice = { storeCode: AGENT.code, frpCode: 'WEIXIN_APP' }
  await ask(payCalls, 'agentLevel', choice, AGENT.owner)
  settlePayOrder(payOrderOf(world, one => one.userId === AGENT.owner)!, world)
  const { list } = await ask(billCalls, 'fastSettlement_UserSettlements', {}, AGENT.owner)
  // The amount is in fen, so 9900 is ¥99. The bill shows another pay mode than the one that was
  // asked for.
  expect(list[0]).toMatchObject({
    type: 'type_pay',
    amount: 9900,
    summary: '增加代理上限',
    payMode: 'WEIXIN_GZH',
  })
  // The relation code of the bill serves as the pay code, by which the wallet finds its details.
  const shown = await ask(billCalls, 'merchant_by_pay_code', { payCode: list[0].relationCode }, AGENT.owner)
  expect(shown).toBeTruthy()
})
