import { settlementStatus } from '../../app/core/types/settlement'
import { DAY } from '../../app/core/utils/dates'
import { tickets } from '../checkin/codes'
import { runUntil } from '../checkin/membership'
import { YEAR, yearPrice } from '../checkin/offers'
import { piece } from '../core/world'
import { demoEnterprise, enterprises, findEnterprise } from '../enterprises/enterprises'
import { rankedAt } from '../enterprises/ranks'
import { people, person } from '../people/people'
import { book, ledger, modeOf } from '../wallet/ledger'
import { withdrawals } from '../wallet/withdrawals'
import {
  type AnnualFee,
  annualFees,
  billRowOf,
  billRows,
  bookingOf,
  LEVELS,
  type PaidFee,
  sharesOf,
} from './annualFees'
import { type Reward, rewardBooking, rewards } from './rewards'
import { promotedTable, promoterTable, STAR } from './table'

/** Incomes older than this many days have been withdrawn. */
const LAST_WITHDRAWAL = 45
/** The star's one enterprise that has goods and staff. */
const TEA_SHOP = 'M1003'

const phoneOf = (id: string) => `1360000${id}`

people.alsoSeed(all => {
  const owners = promotedTable.map(({ ownerId, row }) => ({
    id: ownerId,
    nickname: row.owner,
    icon: 'man-light',
  }))
  for (const { id, nickname, icon } of [...promoterTable, ...owners])
    if (nickname) all.set(id, person({ id, nickname, icon, phone: phoneOf(id), about: '' }))
})

enterprises.alsoSeed((all, world) => {
  all.get(TEA_SHOP)!.promoterId = STAR
  for (const { promoterId, ownerId, ago, row } of promotedTable) {
    const checkInST = world.now() - ago * DAY
    const one = {
      ...demoEnterprise(row, Math.max(...[...all.values()].map(({ id }) => id)), {
        id: ownerId,
        phone: phoneOf(ownerId),
      }),
      promoterId,
      checkInST,
      checkInET: checkInST + YEAR,
      hot: 0,
      ...rankedAt(all.size + 1),
    }
    all.set(one.code, one)
    if (one.status === 1) runUntil(world, one, one.checkInET)
  }
})

const demoFees = piece((world): AnnualFee[] => {
  const paid = (promoterId: string, merchantCode: string, kind: PaidFee['kind'], yearsBefore = 0) => {
    const { merchantType, checkInST } = findEnterprise(world, merchantCode)
    const fee = { promoterId, merchantCode, kind, fee: yearPrice(merchantType) }
    return { ...fee, time: checkInST! - yearsBefore * YEAR, shares: sharesOf(world, fee) }
  }
  return [
    paid(STAR, TEA_SHOP, 'checkin', 1),
    paid(STAR, TEA_SHOP, 'renew'),
    ...promotedTable.map(({ promoterId, row }) => paid(promoterId, row.code, 'checkin')),
  ].map((fee, place) => ({ ...fee, id: `Y${100_001 + place}` }))
})

annualFees.alsoSeed((all, world) => all.push(...demoFees(world)))

/** Past team incomes stand in the bill as one row for each level. */
billRows.alsoSeed((all, world) => {
  for (const fee of demoFees(world))
    for (const share of fee.shares) {
      const row = billRowOf(world, fee, share)
      if (share.level) row.payTypeName = `${LEVELS[share.level].prefix}年费`
      const sum =
        share.level > 0 && all.find(one => one.userId === row.userId && one.payTypeName === row.payTypeName)
      if (!sum) all.push(row)
      else
        Object.assign(sum, {
          promoterIncome: sum.promoterIncome + share.amount,
          time: Math.max(sum.time, row.time),
        })
    }
})

const REWARD_NAMES = ['月度拓客奖励', '新人首单奖励', '连续入驻奖励', '团队成长奖励']
/** The days that the time-limited rewards have left. */
const DAYS_LEFT = [12.5, 5.5, 2.5, 0.4]

const demoRewards = piece(world =>
  Array.from({ length: 22 }, (_, place): Reward => {
    const left = DAYS_LEFT[place]
    const timeST = world.now() - (left ? place / 2 + 1 : place * 9) * DAY
    return {
      id: `R${100_001 + place}`,
      userId: STAR,
      name: REWARD_NAMES[place % REWARD_NAMES.length],
      income: (1 + (place % 5)) * 5000,
      timeST,
      timeIT: left || place % 3 === 0 ? undefined : timeST + 4 * DAY,
      timeET: left ? world.now() + left * DAY : timeST + 15 * DAY,
    }
  }),
)

rewards.alsoSeed((all, world) => all.push(...demoRewards(world).map(one => ({ ...one }))))

ledger.alsoSeed((_, world) => {
  const bookings = [
    ...demoFees(world).flatMap(fee => fee.shares.map(share => bookingOf(world, fee, share))),
    ...demoRewards(world)
      .filter(one => one.timeIT)
      .map(rewardBooking),
  ]
  for (const booking of bookings) {
    const isWithdrawn = booking.tradingTime! < world.now() - LAST_WITHDRAWAL * DAY
    book(world, {
      ...booking,
      status: isWithdrawn ? settlementStatus.settled : settlementStatus.withdrawable,
    })
  }
})

withdrawals.alsoSeed((all, world) => {
  const createdTime = world.now() - LAST_WITHDRAWAL * DAY
  for (const { id: userId } of promoterTable) {
    const bills = ledger(world).filter(
      bill =>
        bill.userId === userId && modeOf(bill) === 'merchant' && bill.status === settlementStatus.settled,
    )
    if (bills.length)
      all.push({ code: `W9${userId}`, userId, bank: '招商银行', bills, state: 'arrived', createdTime })
  }
})

const USED_TICKETS = 3

tickets.alsoSeed((all, world) => {
  for (let place = 0; place < 23 + USED_TICKETS; place++) {
    const ticket = { amount: [10_000, 20_000, 50_000][place % 3], ownerId: STAR }
    const { row, ago } = promotedTable[place]
    const spent = {
      orderCode: `F${row.code}`,
      used: { merchantCode: row.code, time: world.now() - ago * DAY },
    }
    all.set(`TL${8801 + place}`, place < USED_TICKETS ? { ...ticket, ...spent } : ticket)
  }
})
