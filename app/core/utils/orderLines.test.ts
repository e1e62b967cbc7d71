import { exampleClaim, exampleOrder } from '../examples/exampleOrder'
import type { AfterSaleStatus } from '../types/order'
import { afterSaleLine } from './orderLines'

/** Each line's claim: its state, and when it was made. */
type Claims = ([AfterSaleStatus, createdTime: number] | null)[]

test.each<[string, Claims, line: number]>([
  ['without a claim the first line', [null, null], 0],
  [
    'a withdrawn claim gives way to a refund',
    [
      [6, 1],
      [5, 2],
    ],
    1,
  ],
  [
    'of two refunds the newest',
    [
      [5, 1],
      [5, 3],
      [5, 2],
    ],
    1,
  ],
  [
    'an open claim comes before newer ones that have ended',
    [
      [1, 1],
      [5, 2],
    ],
    0,
  ],
  [
    'a refused claim before one that was withdrawn later',
    [
      [6, 9],
      [3, 1],
    ],
    1,
  ],
])('the after-sale at stake: %s', (_, claims, line) => {
  const order = exampleOrder()
  order.items = claims.map((claim, index) => ({
    ...order.items[0],
    code: String(index),
    afterSale: claim ? exampleClaim({ status: claim[0], createdTime: claim[1] }) : undefined,
  }))
  expect(afterSaleLine(order)?.code).toBe(String(line))
})

test('a list that tells the after-sale with the order alone tells that of its line', () => {
  const afterSale = exampleClaim({ status: 2 })
  expect(afterSaleLine(exampleOrder({ afterSale }))).toMatchObject({ code: '100000000001', afterSale })
})
