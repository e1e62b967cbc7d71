import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import { Cart } from './Cart'
import { cartGroups, cartTotal, isAllTicked, tick, tickedLines } from './cartGroups'
import { isBuyable, linePrice } from './cartLine'
import { checkoutOf, penaltyOf } from './checkout'
import { goodsNotes } from './checkoutNotice'
import { exampleLine } from './exampleCart'

const ids = (lines: { id: string }[]) => lines.map(({ id }) => id).join()

test('stores and lines stand newest first; shown pieces never exceed the stock', () => {
  const lines = [
    exampleLine('1', { num: 9 }),
    exampleLine('2', {}, { storeCode: 'S2' }),
    exampleLine('3', { num: 3 }, { product: { typeCodeEnum: 'VIRTUAL' } }),
    exampleLine('4', { skuProperties: 'color=白&size=M' }),
  ]
  const groups = cartGroups(lines)
  expect(groups.map(({ storeCode, lines }) => `${storeCode}: ${ids(lines)}`)).toEqual(['S1: 4,3,1', 'S2: 2'])
  expect(groups[0].lines.map(({ num, status }) => [num, status])).toEqual([
    [0, 0],
    [1, 1],
    [2, 1],
  ])
  expect(lines[0].num).toBe(9)
})

test.each([
  ['as it is', {}, {}, true],
  ['with blanks in its key', { skuProperties: 'color = 白&size = L' }, {}, true],
  ['without pieces', { status: 0 }, {}, false],
  ['off the shelf', {}, { status: 2 }, false],
  ['ended', {}, { endTime: 1 }, false],
  ['of an enterprise that is not in force', {}, { product: { store: { status: 3 } } }, false],
  ['whose SKU is gone, so that it has no price', { skuProperties: 'color=蓝' }, {}, false],
  ['of a kind that the cart does not know', {}, { product: { typeCode: 'estate' } }, false],
])('a line %s can be bought: %s', (_, line, goods, buyable) => {
  expect(isBuyable(exampleLine('1', line as any, goods as any))).toBe(buyable)
})

test('share discounts of a line', () => {
  const each = { id: 'c', value: 100, operation: 'add_and_multiply' } as const
  const once = { id: 'd', value: 9_000, operation: 'add' } as const
  expect(linePrice(exampleLine('1', { num: 3, coupons: [each] }))).toEqual({
    gross: 7500,
    discount: 300,
    net: 7200,
  })
  expect(linePrice(exampleLine('1', { num: 3, coupons: [once] }))).toEqual({
    gross: 7500,
    discount: 7500,
    net: 0,
  })
})

test('ticking lines, all of them, and what they cost', () => {
  const groups = cartGroups([
    exampleLine('1'),
    exampleLine('2', { num: 2 }),
    exampleLine('3', {}, { status: 2 }),
  ])
  const { lines } = groups[0]
  const some = tick(new Set(), [lines[1]], true)
  expect(cartTotal(tickedLines(groups, some))).toEqual({ totalPrice: 5000, totalDiscount: 0 })
  expect(isAllTicked(lines, some)).toBe(false)
  expect(isAllTicked([lines[1]], some)).toBe(true)
  expect(isAllTicked([], some)).toBe(false)
  expect(tick(some, lines, false).size).toBe(0)
})

test('the checkout takes what is ticked and buyable, by store and section', () => {
  const groups = cartGroups([
    exampleLine('1'),
    exampleLine('2', {}, { addressType: 'merchant', lng: 1, lat: 2 }),
    exampleLine('3', {}, { addressType: 'merchant', lng: 1, lat: 2, product: { typeCode: 'service' } }),
    exampleLine('4', { num: 2 }, { storeCode: 'S2', lng: 3, lat: 4, product: { typeCode: 'fresh' } }),
    exampleLine('5', {}, { storeCode: 'S3', status: 2 }),
  ])
  const all = tick(
    new Set(),
    groups.flatMap(({ lines }) => lines),
    true,
  )
  const checkout = checkoutOf(groups, all)!
  expect(checkout).toMatchObject({ logistics: true, bCustomerInfo: true, num: 5, totalPrice: 12_500 })
  const [fresh, shoes] = checkout.merchantData
  expect([ids(fresh.fresh), ids(shoes.logistics), ids(shoes.service)]).toEqual(['4', '1', '3,2'])
  expect(shoes).toMatchObject({ original: 7500, final: 7500, serviceArr: ['12'] })
  expect(fresh.serviceArr).toEqual(['34'])
  expect(checkoutOf(groups, new Set())).toBeNull()
})

test('deposits tell what a refund costs, unless there is none', () => {
  const skus = [{ properties: 'color=白&size=L', price: 1900, stock: 5, damagePrice: 500 }]
  const product = { typeCode: 'deposit', skus } as const
  const groups = cartGroups([
    exampleLine('1', { num: 3 }, { product }),
    exampleLine('2', {}, { product, returnAble: 0 }),
  ])
  const [store] = checkoutOf(groups, tick(new Set(), groups[0].lines, true))!.merchantData
  expect(penaltyOf(store)).toBe(1500)
})

test('what a buyer must know stands below the goods, with their title where it is not true of all', () => {
  const voucher = exampleLine(
    '1',
    {},
    { title: '洗车券', product: { typeCode: 'service', autoFinishTime: 7 } },
  )
  expect(goodsNotes([voucher])).toEqual(['支付成功7天后，自动核销'])
  expect(goodsNotes([voucher, voucher])).toContain('同一订单的商品，到店时一次核销')
  const kept = exampleLine('2', {}, { title: '蛋糕', returnAble: 0, product: { returnAble: 1 } })
  expect(goodsNotes([voucher, kept, exampleLine('3')])).toEqual([
    '洗车券：支付成功7天后，自动核销',
    '蛋糕：该商品不可退款',
  ])
})

test('goods whose offer has ended since they were ticked are named before the rest is settled', async () => {
  const said: string[] = []
  const opened: unknown[] = []
  const stops = [
    listen('toast', ({ message }) => said.push(message)),
    listen('NavView', ({ name }) => opened.push(name)),
  ]
  const ending = exampleLine('2', {}, { title: '秋月梨', endTime: Date.now() + 1000 })
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([exampleLine('1'), ending], '', ''))
  const cart = new Cart()
  await cart.load()
  cart.toggleAll(cart.lines)
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000)
  await cart.settle()
  expect([said, opened]).toEqual([['“秋月梨”已过期，不能购买，已取消选择'], []])
  expect(cart.areAllTicked(cart.lines)).toBe(true)
  await cart.settle()
  expect(opened).toEqual(['ShoppingCartSubmit'])
  for (const stop of stops) stop()
})

test('what is ticked and counted while the cart loads again stays', async () => {
  const line = exampleLine('1')
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([line], '', ''))
  const cart = new Cart()
  await cart.load()
  let answer = (_lines: unknown) => {}
  jest.mocked(httpClient.get).mockReturnValueOnce(
    new Promise(done => {
      answer = lines => done(succeeded(lines, '', '') as never)
    }),
  )
  jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  const loaded = cart.load()
  await Promise.resolve()
  cart.toggleAll(cart.lines)
  cart.changeNumber(line, 2)
  jest.mocked(httpClient.get).mockResolvedValue(succeeded([{ ...line, num: 2 }], '', ''))
  answer([line])
  await loaded
  expect(tickedLines(cart.state.groups!, cart.ticked).map(({ num }) => num)).toEqual([2])
})
