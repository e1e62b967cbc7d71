import { commissionsOf, type SaleTerms } from './commissions'

const terms: SaleTerms = {
  play: 'inreward',
  sku: { bonus: 500, managerBonus: 800 },
  num: 2,
  buyerId: 'buyer',
  limit: 39_600,
  staff: [
    { userId: 'owner', role: 2 },
    { userId: 'manager', role: 1, parentUserId: 'owner' },
    { userId: 'shared', role: 0, parentUserId: 'manager' },
    { userId: 'direct', role: 0, parentUserId: 'owner' },
  ],
}

test.each<[Partial<SaleTerms>, string]>([
  [{}, ''],
  [{ referrerId: 'shared' }, 'shared 1000, manager 1600'],
  [{ referrerId: 'manager', boundTo: 'shared' }, 'manager 1000, manager 1600'],
  [{ referrerId: 'direct' }, 'direct 1000'],
  [{ referrerId: 'stranger', boundTo: 'shared' }, 'shared 1000, manager 1600'],
  [{ referrerId: 'owner', boundTo: 'shared' }, 'shared 1000, manager 1600'],
  [{ referrerId: 'owner' }, 'owner 1000'],
  [{ referrerId: 'shared', limit: 1200 }, 'shared 1000, manager 200'],
  [{ play: 'universalRebate', referrerId: 'stranger' }, 'stranger 1000'],
  [{ play: 'universalRebate', referrerId: 'buyer', boundTo: 'shared' }, ''],
  [{ play: 'original', referrerId: 'shared' }, ''],
])('a sale with %j pays "%s"', (change, expected) => {
  const paid = commissionsOf({ ...terms, ...change }).map(({ userId, amount }) => `${userId} ${amount}`)
  expect(paid.join(', ')).toBe(expected)
})
