import { customerRadarCalls as radar } from '../../app/customerData/calls'
import { mainMineApi } from '../../app/pages/mainMine/calls'
import { teamManageCalls as manage, teamStatisticsCalls as statistics } from '../../app/team/calls'
import { personalTeamCalls as personal } from '../../app/team/customers/calls'
import { demoWorld } from '../core/testing'
import { people } from '../people/people'
import { province } from '../places/areas'
import { applyAfterSale, replyAfterSale } from '../trade/afterSale'
import { lineOf } from '../trade/carts'
import { buyerOf, storeOf } from '../trade/deals'
import { demoChoices } from '../trade/demoChoices'
import { openPayment, settlePayment } from '../trade/paying'
import { placeOrders } from '../trade/placing'
import { billsOf } from '../wallet/sums'

const SHOP = 'M1001'
const [BUYER, OWNER, SHARED, LEADER] = ['1001', '1002', '1005', '1006']

test('whatever a partner earns on a day reads the same in his wallet and on all his pages', async () => {
  const { world, ask } = demoWorld()
  const buy = (goods: string, referrerId?: string) => {
    const buyer = people(world).get(BUYER)!
    const refUserCode = referrerId && `U${referrerId}`
    const lines = demoChoices(world, SHOP, goods).map(one => lineOf(world, buyer, { ...one, refUserCode }))
    const delivery = { address: '文三路1号', provinceCode: province('浙江').code }
    const [order] = placeOrders(world, buyer, { lines, delivery, coupons: {} })
    settlePayment(world, openPayment(world, BUYER, order.code), '微信支付')
    return order
  }
  const start = world.now()
  const inWallet = (userId: string) =>
    billsOf(world, userId)
      .filter(({ type, tradingTime }) => type === 'type_income' && tradingTime >= start)
      .reduce((sum, { amount }) => sum + amount, 0)
  const pagesOf = async (id: string) => {
    const key = { storeCode: SHOP, merchantCode: SHOP, userCode: `U${id}`, userId: id }
    const info = (await ask(manage, 'getPartnerInfo', key, id))!
    const detail = await ask(radar, id === LEADER ? 'getClerkManagerDetail' : 'getClerkShareDetail', key, id)
    const own = await ask(personal, 'getRelatedCompany', { pageIndex: 1, pageLimit: 20 }, id)
    return {
      workbench: (await ask(mainMineApi, 'getOverview', key, id))!.todayIncome,
      team: info.selfData.brokerage! + info.subData.brokerage!,
      ranking: (await ask(statistics, 'team_count_get_info', key, OWNER)).bonusSum!,
      radar: detail!.sum_income!,
      enterprises: own!.list.find(one => one.code === SHOP)!.brokerage,
      radarOfToday: detail!.incomeList!.at(-1)!.income,
    }
  }
  const partners = [SHARED, LEADER]
  const before = await Promise.all(partners.map(pagesOf))
  const readsAlike = async () => {
    for (const [place, id] of partners.entries()) {
      const now = Object.values(await pagesOf(id))
      const gained = now.map((sum, page) => sum - Object.values(before[place])[page])
      expect([id, ...gained]).toEqual([id, ...now.map(() => inWallet(id))])
    }
  }

  const live = buy('水果月卡 1', OWNER)
  const box = buy('中秋鲜果礼盒 2', SHARED)
  // The live room has bound her to nobody, but he has: also where she comes by herself or through that room again.
  const kept = [live, buy('水果月卡 1'), buy('水果月卡 1', OWNER)]
  expect(inWallet(SHARED)).toBe(2200)
  await readsAlike()

  const [{ code: orderCode }] = box.items
  applyAfterSale(world, buyerOf(BUYER), { orderCode, typeCode: 'refund_order', title: '其它' })
  const afterSaleCode = box.items[0].afterSale!.code
  replyAfterSale(world, storeOf(SHOP), { afterSaleCode, typeCode: 'store_agree', content: '' })
  expect(inWallet(SHARED)).toBe(1200)
  await readsAlike()
  expect([OWNER, ...partners].reduce((sum, id) => sum + inWallet(id), 0)).toBe(
    kept.reduce((sum, { totalPrice }) => sum + totalPrice, 0),
  )
})
