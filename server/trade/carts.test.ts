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
