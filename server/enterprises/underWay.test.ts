import { cardApplicationCalls } from '../../app/core/calls/cardApplications'
import { type PayKind, payCalls } from '../../app/core/calls/payCalls'
import { payStandInCalls } from '../../app/core/calls/payStandIn'
import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { liveCalls } from '../../app/liveplay/calls'
import { apply as applyForAgency, decide as decideAgencies } from '../agency/lifecycle'
import { applyForCard, waitingApplications } from '../applications/cardApplications'
import { roleIn, STRANGER } from '../cards/staff'
import { sourcesFor } from '../goods/sourceQuery'
import { admit, dissolve } from '../groups/membership'
import { groups } from '../groups/store'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { buyNow } from '../trade/buying'
import { chargeBalance } from '../trade/members'
import { openPayment } from '../trade/paying'
import { BUYER, type LateAct, lateStage, playLateAct, SHOP } from '../trade/testing'
import { book } from '../wallet/ledger'
import { billsOf } from '../wallet/sums'
import { withdraw, withdrawableSum } from '../wallet/withdrawals'

/** Its sources are open to agents. */
const BRAND = 'M1002'

const begin = () => {
  const market = lateStage()
  const { world, ask, offer } = market
  offer({ code: 'A', price: 8000, seller: SHOP.code })

  return {
    ...market,
    /** Pays, and answers a function that lets the money arrive. */
    async pay(kind: PayKind, params: object, userId = BUYER, action: 'late' | 'refuse' = 'late') {
      const { params: sent } = (await ask(payCalls, kind, { ...params, frpCode: 'WEIXIN_APP' }, userId))!
      await ask(payStandInCalls, 'act', { token: sent!.prepayid, action }, userId)
      return () => world.clock.advance(3000)
    },
    order: () =>
      buyNow(world, people(world).get(BUYER)!, {
        eventCode: 'A',
        skuProperties: '',
        num: '1',
        price: '8000',
        address: '文三路1号',
      }).code,
    async gift() {
      const { id } = (await ask(
        liveCalls,
        'ImCreateChatroom',
        { json: { merchantCode: SHOP.code } },
        SHOP.owner,
      ))!
      return { relationCode: id, giftCode: 'G17', num: 1, toUserId: SHOP.owner }
    },
  }
}
type Stage = ReturnType<typeof begin>

const RECHARGE = { merchantCode: SHOP.code, amount: 10_000 }

const payments: LateAct<Stage>[] = [
  {
    name: 'an order whose shop closes',
    async run({ order, pay, close }) {
      const arrive = await pay('product', { orderCode: order() })
      await close()
      arrive()
    },
  },
  {
    name: 'an order whose buyer leaves',
    async run({ order, pay, leave }) {
      const arrive = await pay('product', { orderCode: order() })
      await leave()
      arrive()
    },
  },
  {
    name: 'a gift whose host closes his enterprise: another one is refused',
    async run({ gift, pay, close }) {
      const sent = await gift()
      const arrive = await pay('gift', sent)
      await close()
      arrive()
      await expect(pay('gift', sent)).rejects.toThrow('该企业已停止服务')
    },
  },
  {
    name: 'a gift whose host has no account any more',
    async run({ gift, pay, close, leave }) {
      const arrive = await pay('gift', await gift())
      await close()
      await leave(SHOP.owner)
      arrive()
    },
  },
  {
    name: 'a gift whose giver leaves',
    async run({ gift, pay, leave }) {
      const arrive = await pay('gift', await gift())
      await leave()
      arrive()
    },
  },
  {
    name: 'a gift that the bank refuses',
    run: async ({ gift, pay }) => pay('gift', await gift(), BUYER, 'refuse'),
  },
  {
    name: 'a gift that arrived before the end: its host withdraws it first',
    async run({ gift, pay, close, leave }) {
      const arrive = await pay('gift', await gift())
      arrive()
      await close()
      await expect(leave(SHOP.owner)).rejects.toThrow('¥520.00未提现到账')
    },
    left: { [BUYER]: -52_000, [SHOP.owner]: 52_000 },
  },
  {
    name: 'a recharge at a shop that closes',
    async run({ pay, close }) {
      const arrive = await pay('memberRecharge', RECHARGE)
      await close()
      arrive()
    },
  },
  {
    name: 'a recharge of somebody who leaves',
    async run({ pay, leave }) {
      const arrive = await pay('memberRecharge', RECHARGE)
      await leave()
      arrive()
    },
  },
  {
    // A recharge is no bill, but its return is one.
    name: 'a recharge that arrived before the shop closed',
    async run({ pay, close }) {
      const arrive = await pay('memberRecharge', RECHARGE)
      arrive()
      await close()
    },
    left: { [BUYER]: RECHARGE.amount },
  },
  {
    name: 'a payment that holds a balance with a gift, when its shop closes: what was paid of it goes back',
    async run({ world, order, close }) {
      chargeBalance(world, BUYER, SHOP.code, 5000, { gift: 1000, name: '' })
      openPayment(world, BUYER, order(), { useBalance: true })
      await close()
    },
    left: { [BUYER]: 5000 },
  },
  {
    name: 'the fee for more brands of an agent who closes',
    async run({ pay, close }) {
      const arrive = await pay('agentLevel', { storeCode: SHOP.code }, SHOP.owner)
      await close()
      arrive()
    },
  },
  {
    name: 'the renewal of an enterprise that closes',
    async run({ pay, close }) {
      const arrive = await pay('renew', { merchantType: 'merchant' }, SHOP.owner)
      await close()
      arrive()
    },
  },
]

const inGroup = ({ world }: Stage) => {
  const group = groups(world).get('100002')!
  admit(world, group, [BUYER])
  return { group, envelope: { groupId: group.groupId, amount: 1000, num: 2 } }
}

const envelopes: LateAct<Stage>[] = [
  {
    name: 'a red envelope for a group that is dissolved',
    async run(stage) {
      const { group, envelope } = inGroup(stage)
      const arrive = await stage.pay('redEnvelope', envelope)
      dissolve(stage.world, group)
      arrive()
    },
  },
  {
    name: 'a red envelope in a group that is dissolved: what nobody has claimed comes back',
    async run(stage) {
      const { group, envelope } = inGroup(stage)
      const arrive = await stage.pay('redEnvelope', envelope)
      arrive()
      expect(billsOf(stage.world, BUYER)[0].summary).toBe('发出群红包')
      dissolve(stage.world, group)
    },
  },
  {
    name: 'a red envelope of somebody who leaves: what nobody has claimed comes back',
    async run(stage) {
      const arrive = await stage.pay('redEnvelope', inGroup(stage).envelope)
      arrive()
      await stage.leave()
    },
  },
]

/** He has ¥90 on its way to his bank. */
const withdrawing = ({ world }: Stage, userId = BUYER) => {
  const about = { relationType: 'relation_type_gift', relationCode: 'G1', summary: '打赏' } as const
  book(world, { ...about, userId, type: 'type_income', amount: 9000 })
  world.clock.advance(30_000)
  withdrawableSum(world, userId, 'order', 'now')
  withdraw(world, { userId, mode: 'order', time: 'now', bank: '工商银行' })
}

const withdrawals: LateAct<Stage>[] = [
  {
    name: 'a withdrawal of somebody who wants to leave: it arrives first',
    async run(stage) {
      withdrawing(stage)
      await expect(stage.leave()).rejects.toThrow('¥90.00未提现到账')
      stage.world.clock.advance(30_000)
      await stage.leave()
    },
    left: { [BUYER]: 9000 },
  },
  {
    name: 'a withdrawal of somebody whose enterprise closes: it arrives',
    async run(stage) {
      withdrawing(stage, SHOP.owner)
      await stage.close()
      stage.world.clock.advance(30_000)
      await stage.leave(SHOP.owner)
    },
    left: { [SHOP.owner]: 9000 },
  },
  {
    name: 'a withdrawal that the bank refuses: he has to withdraw again before he leaves',
    async run(stage) {
      withdrawing(stage)
      stage.control('withdrawal', { userId: BUYER })
      await expect(stage.leave()).rejects.toThrow('¥90.00未提现到账')
    },
    left: { [BUYER]: 9000 },
  },
]

const applications: LateAct<Stage>[] = [
  {
    name: 'an application for a card by somebody who leaves: nobody can accept it',
    async run({ world, ask, leave }) {
      applyForCard(world, BUYER, SHOP.code)
      const [{ id }] = waitingApplications(world, SHOP.code)
      await leave()
      expect(waitingApplications(world, SHOP.code)).toEqual([])
      await expect(ask(cardApplicationCalls, 'clerk_apply_agree', { id }, SHOP.owner)).rejects.toThrow(
        '已处理',
      )
      expect(roleIn(world, SHOP.code, BUYER)).toBe(STRANGER)
    },
  },
  {
    name: 'an application for a card at an enterprise that closes: it is refused',
    async run({ world, close }) {
      applyForCard(world, BUYER, SHOP.code)
      await close()
      expect(messagesOf(world, BUYER, 'system')[0].type).toBe('clerkApplyDisagree')
    },
  },
  {
    name: 'an application for an agency by an enterprise that closes: the brand has none to decide',
    async run({ world, close }) {
      const [source] = sourcesFor(world, { storeCode: BRAND, sourceTypes: '["agent"]', statuses: '[1]' })
      const [agency] = applyForAgency(world, SHOP.code, [source])
      await close()
      expect(() => decideAgencies(world, [agency], AGENCY_ACCEPTED)).toThrow('已处理')
    },
  },
]

test.each([...payments, ...envelopes, ...withdrawals, ...applications])('$name', async act =>
  playLateAct(begin(), act),
)
