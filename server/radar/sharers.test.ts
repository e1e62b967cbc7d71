import { radarCalls } from '../../app/core/calls/radar'
import { goodsVisit } from '../../app/core/followVisit'
import type { GoodsEvent } from '../../app/core/types/goods'
import { demoWorld } from '../core/testing'
import { buyCart, buyNow } from '../trade/buying'
import { addToCart, cartOf } from '../trade/carts'
import { exampleMarket } from '../trade/exampleMarket'
import { openPayment, settlePayment } from '../trade/paying'
import { billsOf } from '../wallet/sums'

const [BUYER, SELLER, FRIEND, OTHER] = ['1001', '1002', '1003', '1004']

test.each([
  ['finds them by herself', ['A'], ''],
  ['comes through a link', ['A 1003'], FRIEND],
  ['follows two links', ['A 1003', 'A 1004'], OTHER],
  ['follows a link and returns by herself', ['A 1003', 'A'], FRIEND],
  ['follows a link and then her own', ['A 1003', 'A 1001'], FRIEND],
  ['follows a link to other goods later', ['A 1003', 'B 1004'], FRIEND],
  ['puts them into the cart after a link', ['A 1003', 'cart'], FRIEND],
  ['follows another link after that', ['A 1003', 'cart', 'A 1004'], OTHER],
  ['follows another link after the order', ['A 1003', 'order', 'A 1004'], FRIEND],
])('a buyer of goods that everybody earns on %s', async (_, steps, earnerId) => {
  const { world, buyer, offer } = exampleMarket()
  const { ask } = demoWorld(world)
  for (const code of ['A', 'B']) {
    const playSkus = [{ skuProperties: '', discountPrice: 0, bonus: 300 }]
    offer({ code, price: 2000, event: { typeCode: 'universalRebate', playSkus } })
  }
  const choice = { eventCode: 'A', skuProperties: '' }
  const order = () => {
    const carts = JSON.stringify(cartOf(world, buyer).map(({ id, num }) => ({ cartId: id, num })))
    if (carts !== '[]') return buyCart(world, buyer, { carts, address: '文三路1号' })[0].code
    return buyNow(world, buyer, { ...choice, num: '2', price: '2000', address: '文三路1号' }).code
  }

  let ordered = ''
  for (const step of steps) {
    world.clock.advance(1000)
    const [what, sharerId] = step.split(' ')
    if (what === 'cart') addToCart(world, buyer, { ...choice, num: 2 })
    else if (what === 'order') ordered = order()
    else {
      const visit = goodsVisit({ code: what } as GoodsEvent, sharerId && `U${sharerId}`)
      await ask(radarCalls, 'collect_pingGoodView', { ...visit, h5Once: world.now() }, BUYER)
    }
  }
  const code = ordered || order()
  settlePayment(world, openPayment(world, BUYER, code), '微信支付')

  const earned = [SELLER, FRIEND, OTHER, BUYER].flatMap(id =>
    billsOf(world, id)
      .filter(({ relationCode, type }) => relationCode === code && type === 'type_income')
      .map(({ amount }) => [id, amount]),
  )
  expect(earned).toEqual(
    earnerId
      ? [
          [SELLER, 3400],
          [earnerId, 600],
        ]
      : [[SELLER, 4000]],
  )
})
