import { findGoods } from '../goods/store'
import { buyCart } from './buying'
import { addToCart, cartOf } from './carts'
import { exampleMarket } from './exampleMarket'

const [BUYER, OWNER, PARTNER, OTHER] = ['U1001', 'U1002', 'U1005', 'U1006']

test.each([
  ['the shop', [PARTNER, BUYER], PARTNER],
  ['the live room', [PARTNER, OWNER], PARTNER],
  ['another partner', [PARTNER, OTHER], OTHER],
  ['a partner, after the shop', [BUYER, PARTNER], PARTNER],
])('the same goods added again from %s', (_, codes, credited) => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A', event: { typeCode: 'inreward' } })
  for (const refUserCode of codes)
    addToCart(world, buyer, { eventCode: 'A', skuProperties: '', num: 1, refUserCode })
  expect(cartOf(world, buyer)).toMatchObject([
    { num: 2, vars: [{ keyName: 'ref_user_code', value: credited }] },
  ])
})

test('a cart whose offers have ended or sold out meanwhile is refused by the names of its goods', () => {
  const { world, buyer, offer } = exampleMarket()
  offer({ code: 'A' })
  offer({ code: 'B' })
  for (const eventCode of ['A', 'B']) addToCart(world, buyer, { eventCode, skuProperties: '', num: 1 })
  const carts = JSON.stringify(cartOf(world, buyer).map(({ id, num }) => ({ cartId: id, num })))
  const ended = findGoods(world, 'B')
  ended.title = '秋月梨'
  ended.endTime = world.now() - 1
  expect(() => buyCart(world, buyer, { carts })).toThrow('“秋月梨”已过期，暂不支持购买')
})
