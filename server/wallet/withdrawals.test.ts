import { bankCardCalls } from '../../app/core/calls/bankCards'
import { billKinds, billQuery } from '../../app/wallet/bills/billFilters'
import { billCalls, withdrawalCalls } from '../../app/wallet/calls'
import { demoWorld } from '../core/testing'
import { messageStore } from '../messages/store'
import { book, isWithdrawable } from './ledger'
import { billsOf, settlementSumOf } from './sums'
import { withdrawals } from './withdrawals'

/** Has the card "1", no certification and no incomes. */
const EARNER = '1001'
/** Has a passed qualification. */
const OWNER = '1002'

const wallet = () => {
  const { world, ask, control, sessionOf } = demoWorld()
  const earn = (amount: number, batchNum?: 'promoter_income') => {
    const about = { relationType: 'relation_type_gift', relationCode: 'G1', summary: '打赏' } as const
    book(world, { ...about, userId: EARNER, type: 'type_income', amount, batchNum })
    world.clock.advance(30_000)
  }
  const checkPin = () => {
    sessionOf(EARNER)!.pinCheckedAt = world.now()
  }
  const send = (time: string, bankCardId = '1') =>
    ask(withdrawalCalls, 'billout_user_pay_all', { bankCardId, time, mode: 'order' }, EARNER)
  return {
    world,
    ask,
    control,
    earn,
    checkPin,
    send,
    sum: (time: string, mode = 'order') =>
      ask(withdrawalCalls, 'billout_user_pay_all_sum', { time, mode }, EARNER),
    withdraw: (time: string, card?: string) => {
      checkPin()
      return send(time, card)
    },
    left: () => settlementSumOf(world, EARNER).order_waiting,
  }
}

test('a withdrawal takes what its sum counted, once; a refused one gives it back', async () => {
  const { world, earn, sum, withdraw, left, control, ask } = wallet()
  earn(20_000)
  expect(await sum('first')).toMatchObject({ packageAmount: 20_000, serviceAmount: 400, taxAmount: 0 })
  await sum('second')
  earn(7500)
  await withdraw('first')
  expect(left()).toBe(7500)
  await expect(withdraw('first')).rejects.toMatchObject({ resultCode: 'billout.stale' })
  await expect(withdraw('second')).rejects.toMatchObject({ resultCode: 'billout.stale' })
  control('withdrawal', { userId: EARNER, reason: '卡号有误' })
  expect(left()).toBe(27_500)
  expect(messageStore(world).all.at(-1)?.content).toBe(
    '一笔 ¥200.00 的提现失败：卡号有误。金额已退回，可以重新提现',
  )
  await expect(withdraw('first')).rejects.toMatchObject({ resultCode: 'billout.stale' })
  const { list } = await ask(withdrawalCalls, 'fastSettlement_billouts', {}, EARNER)
  expect(list).toMatchObject([{ status: 3, result: '卡号有误', totalAmount: 20_000 }])
  await sum('third')
  await withdraw('third')
  world.clock.advance(30_000)
  expect(messageStore(world).all.at(-1)?.content).toBe('一笔 ¥275.00 的提现扣费后已到账 ¥270.25')
})

test('what the demo owner has withdrawn cannot be withdrawn again', async () => {
  const { world, ask } = wallet()
  billsOf(world, OWNER)
  await ask(withdrawalCalls, 'fastSettlement_billouts', {}, OWNER)
  const arrived = withdrawals(world).filter(({ state }) => state === 'arrived')
  expect(arrived.length).toBeGreaterThan(0)
  expect(arrived.flatMap(({ bills }) => bills).filter(isWithdrawable)).toEqual([])
})

test('a withdrawal needs a fresh pay password, an own card, and from ¥1000 an identity card', async () => {
  const { world, ask, earn, sum, send, withdraw, checkPin, left } = wallet()
  const unchecked = { resultCode: 'pin.unchecked' }
  earn(100_000)
  await sum('now')
  await expect(send('now')).rejects.toMatchObject(unchecked)
  checkPin()
  world.clock.advance(301_000)
  await expect(send('now')).rejects.toMatchObject(unchecked)
  await expect(withdraw('now', '3')).rejects.toThrow('银行卡不存在')
  await expect(ask(bankCardCalls, 'bankerCard_unbind', { id: '1' }, EARNER)).rejects.toMatchObject(unchecked)
  await expect(withdraw('now')).rejects.toMatchObject({ resultCode: 'id_card_error' })
  expect(left()).toBe(100_000)
})

test('promotion income is summed apart, and taxed', async () => {
  const { earn, sum } = wallet()
  earn(10_000, 'promoter_income')
  expect(await sum('now')).toMatchObject({ packageAmount: 0 })
  expect(await sum('now', 'merchant')).toMatchObject({
    packageAmount: 10_000,
    serviceAmount: 300,
    taxAmount: 300,
  })
})

test('a withdrawal to the enterprise takes the sum that its own session asked for last, once', async () => {
  const { world, ask, sessionOf } = demoWorld()
  const secondWindow = demoWorld(world)
  const earn = (amount: number) => {
    const about = { relationType: 'relation_type_merchant_pay', relationCode: 'Y1', summary: '入驻' } as const
    book(world, { ...about, userId: OWNER, type: 'type_income', amount, batchNum: 'promoter_income' })
    world.clock.advance(30_000)
  }
  const sum = (time: string, from = ask) =>
    from(withdrawalCalls, 'billout_user_pay_all_sum', { time, mode: 'merchant' }, OWNER)
  const withdraw = () => {
    sessionOf(OWNER)!.pinCheckedAt = world.now()
    return ask(withdrawalCalls, 'billout_merchant_pay_all', {}, OWNER)
  }
  earn(20_000)
  await sum('shown')
  earn(7500)
  await sum('newer')
  await sum('shown')
  await sum('elsewhere', secondWindow.ask)
  await withdraw()
  expect(settlementSumOf(world, OWNER).merchant_waiting).toBe(7500)
  await expect(withdraw()).rejects.toMatchObject({ resultCode: 'billout.stale' })
})

test("every kind of the bill list finds some of the demo owner's bills", async () => {
  const { ask } = demoWorld()
  const empty = []
  for (const kind of billKinds.flatMap(one => one.kinds ?? one)) {
    const { list } = await ask(billCalls, 'fastSettlement_UserSettlements', billQuery(kind), OWNER)
    if (!list.length) empty.push(kind.typeName)
  }
  expect(empty).toEqual([])
})

test('an order is looked up only by those whose bill names it', async () => {
  const { world, ask } = demoWorld()
  const [{ relationCode: code }] = billsOf(world, '1005')
  expect(await ask(billCalls, 'customer_order_info', { code }, '1005')).toHaveProperty('totalPrice')
  await expect(ask(billCalls, 'customer_order_info', { code }, EARNER)).rejects.toThrow('账单不存在')
})
