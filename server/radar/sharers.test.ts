import { radarCalls } from '../../app/core/calls/radar'
import { goodsVisit } from '../../app/core/followVisit'
import type { GoodsEvent } from '../../app/core/types/goods'
import { demoWorld } from '../core/testing'
import type { StoredSource } from '../goods/store'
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

test.each([
  ['the brand itself', SELLER, { [SELLER]: 3400, [FRIEND]: 600 }],
  ['an agent', '2002', { [SELLER]: 1600, [FRIEND]: 600, '2002': 1800 }],
])('the brand pays whoever has shared its source with a buyer of %s', async (_, brandId, earned) => {
  const { world, buyer, offer } = exampleMarket()
  const { ask } = demoWorld(world)
  const skus = [{ properties: '', price: 1200, stock: 9 }] as StoredSource['skus']
  offer({ code: 'A', supplier: brandId === SELLER ? 'M1001' : 'M1002', source: { bonus: 300, skus } })
  const visit = { eventCode: '0', merchantCode: '', pageDescribe: '', progress: 100 }
  for (const [productCode, sharerId] of [
    ['A', FRIEND],
    ['B', OTHER],
  ])
    await ask(
      radarCalls,
      'collect_pingGoodView',
      { ...visit, productCode, higherLevelCode: `U${sharerId}`, h5Once: Number(sharerId) },
      BUYER,
    )
  const choice = { eventCode: 'A', skuProperties: '', num: '2', price: '2000', address: '文三路1号' }
  const { code } = buyNow(world, buyer, choice)
  settlePayment(world, openPayment(world, BUYER, code), '微信支付')
  const incomes = [SELLER, FRIEND, OTHER, '2002'].flatMap(id =>
    billsOf(world, id)
      .filter(({ relationCode, type }) => relationCode === code && type === 'type_income')
      .map(({ amount }) => [id, amount]),
  )
  expect(Object.fromEntries(incomes)).toEqual(earned)
})
