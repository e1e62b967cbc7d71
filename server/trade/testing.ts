import { accountCalls } from '../../app/core/calls/accounts'
import { cancellationCalls } from '../../app/core/calls/cancellation'
import { DAY } from '../../app/core/utils/dates'
import { sum } from '../../app/core/utils/numbers'
import { textMessages } from '../account/texts'
import { demoWorld } from '../core/testing'
import type { World } from '../core/world'
import { FAILED, isPending } from '../wallet/ledger'
import { billsOf } from '../wallet/sums'
import { exampleMarket } from './exampleMarket'

/** They have no orders, money or debts in the demo world. */
export const BUYER = '3107'
export const SHOP = { code: 'M1020', owner: '2020' }
export const BRAND = { code: 'M1014', owner: '2014' }
const PEOPLE = [BUYER, SHOP.owner, BRAND.owner]

/** For tables of what comes late: a market whose people and enterprises may leave while something is under way. */
export const lateStage = () => {
  const { world, offer } = exampleMarket()
  const { ask, control } = demoWorld(world)
  const captcha = () => textMessages(world)[0].code
  return {
    world,
    offer,
    ask,
    control,
    pass: (days: number) => world.clock.advance(days * DAY),
    /** An owner cancels his enterprise. */
    async close(ownerId = SHOP.owner) {
      await ask(cancellationCalls, 'merchantCancelCaptcha', {}, ownerId)
      await ask(cancellationCalls, 'merchantCancel', { captcha: captcha() }, ownerId)
    },
    /** Somebody removes his account. */
    async leave(userId = BUYER) {
      await ask(accountCalls, 'personalProfileDeleteCaptcha', {}, userId)
      await ask(accountCalls, 'personalProfileDeleteApply', { captcha: captcha() }, userId)
    },
  }
}

/** A row of such a table. */
export interface LateAct<Stage> {
  /** What is under way, and which end comes. */
  name: string
  run: (stage: Stage) => Promise<unknown>
  /** What people have more or less than before when all has come to its end, in fen. */
  left?: Record<string, number>
}

/** What they have by their bills; an income of which nothing was left has failed. */
const moneyOf = (world: World, userId: string) => {
  const bills = billsOf(world, userId).filter(({ status }) => status !== FAILED)
  return sum(bills.map(({ type, amount }) => (type === 'type_pay' ? -amount : amount)))
}

/** Plays a row, and expects after a month that everybody has his money and that no bill waits any more. */
export const playLateAct = async <Stage extends ReturnType<typeof lateStage>>(
  stage: Stage,
  { run, left = {} }: LateAct<Stage>,
): Promise<void> => {
  const { world, pass } = stage
  const before = PEOPLE.map(id => moneyOf(world, id))
  await run(stage)
  pass(30)
  const gains = PEOPLE.map((id, place) => [id, moneyOf(world, id) - before[place]])
  expect(Object.fromEntries(gains.filter(([, gain]) => gain))).toEqual(left)
  expect(PEOPLE.flatMap(id => billsOf(world, id)).filter(isPending)).toEqual([])
}
