import { failed, succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import { exampleLine } from '../cart/exampleCart'
import { putIntoCart } from './putIntoCart'

const two = exampleLine('1', { num: 2 })
const three = exampleLine('1', { num: 3 })
const other = exampleLine('2', { skuProperties: 'color=白&size=M' })

test.each([
  ['lie there for the first time', [], [three], 'http.error', true],
  ['have joined others', [two], [other, exampleLine('1', { num: 5 })], 'http.error', true],
  ['have not arrived', [three], [three, other], 'http.error', false],
  ['were refused', [], [three], 'OutOfStock', false],
])('goods that %s in the cart', async (_, before, now, resultCode, isThere) => {
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(500, resultCode, ''))
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(now, '', ''))
  const { eventCode, onshelfCode, skuProperties, num } = three
  const line = { eventCode, onshelfCode, skuProperties, num }
  const former = Promise.resolve(succeeded(before, '', ''))
  expect((await putIntoCart(line, former)).success).toBe(isThere)
})

test('goods whose answer was lost are not put into the cart again, although the cart did not tell at first', async () => {
  const lost = failed(500, 'http.error', '')
  const sent = jest.spyOn(httpClient, 'post').mockClear().mockResolvedValue(lost)
  jest
    .spyOn(httpClient, 'get')
    .mockResolvedValueOnce(lost)
    .mockResolvedValue(succeeded([two], '', ''))
  const former = Promise.resolve(succeeded([], '', ''))
  expect((await putIntoCart(two, former)).success).toBe(false)
  expect((await putIntoCart(two, former, true)).success).toBe(true)
  expect(sent).toHaveBeenCalledTimes(1)
})
