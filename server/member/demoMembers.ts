/*
 * Seeds further memberships of one demo person, and the log entries that account for them, from
 * one small table. Both seeds are registered when the module loads. The balance at M1016 and its
 * log are made from the same amounts, so an edit there keeps the two in agreement.
 */
import { DAY } from '../../app/core/utils/dates'
import { table } from '../core/table'
import { memberLog } from '../trade/memberLog'
import { memberships } from '../trade/members'

const MEMBER = '1008'

/** 许知远's further cards. M1012 is a 365 store, M1022 has expired. */
const cards = table(
  ['storeCode', 'theme', 'growth', 'points'] as const,
  `
  M1016 | blackGold | 12800 | 3460
  M1019 | customize | 860   | 410
  M1012 | lavender  | 29    | 35
  M1020 | golden    | 2400  | 780
  M1022 | black     | 140   | 60
`,
)

/** Colour themes that enterprises have chosen for their cards. */
export const cardThemes: Record<string, string> = Object.fromEntries(
  cards.map(card => [card.storeCode, card.theme]),
)

/** At M1016 he charges ¥500 and dines four times, nine times over; the newest first. */
const DINING = {
  storeCode: 'M1016',
  amounts: Array.from({ length: 45 }, (_, i) => (i % 5 === 4 ? 50_000 : -11_800)),
}

// At M1016 nine charges of 50000 fen make a total of 450000, and 36 meals of 11800 leave a balance
// of 25200. The other cards have no amounts and get 0 for both.
memberships.alsoSeed(all => {
  for (const { storeCode, growth, points } of cards) {
    const amounts = storeCode === DINING.storeCode ? DINING.amounts : []
    all.push({
      userId: MEMBER,
      storeCode,
      total: amounts.reduce((sum, amount) => sum + Math.max(0, amount), 0),
      balance: amounts.reduce((sum, amount) => sum + amount, 0),
      gift: 0,
      growthValue: Number(growth),
      integral: Number(points),
    })
  }
})

memberLog.alsoSeed((all, world) => {
  for (const [i, amount] of DINING.amounts.entries()) {
    const remark = amount > 0 ? '预充值' : '购买 蜀小锅双人套餐'
    // The first entry is one day old and each further one 2.4 days older, up to 106.6 days for i =
    // 44.
    const time = world.now() - (1 + i * 2.4) * DAY
    all.push({ userId: MEMBER, storeCode: DINING.storeCode, value: 'balance', amount, remark, time })
  }
  // All growth and points of a card are logged as one order, so that the log adds up to the seeded
  // membership.
  for (const { storeCode, growth, points } of cards) {
    const earned = { userId: MEMBER, storeCode, remark: '完成订单', time: world.now() - 20 * DAY }
    all.push(
      { ...earned, value: 'growth', amount: Number(growth) },
      { ...earned, value: 'integral', amount: Number(points) },
    )
  }
})
