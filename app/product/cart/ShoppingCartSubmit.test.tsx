import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { dialogs } from '../../core/dialog'
import { httpClient } from '../../core/httpClient'
import { cartGroups, tick } from './cartGroups'
import { checkoutOf } from './checkout'
import { exampleLine } from './exampleCart'
import ShoppingCartSubmit from './ShoppingCartSubmit'

test('a double tap asks once whether to pay a deposit with a penalty', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(null, '', ''))
  jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded([], '', ''))
  const skus = [{ properties: 'color=白&size=L', price: 1900, stock: 5, damagePrice: 500 }]
  const groups = cartGroups([exampleLine('1', {}, { product: { typeCode: 'deposit', skus } })])
  const data = checkoutOf(groups, tick(new Set(), groups[0].lines, true))!
  render(<ShoppingCartSubmit data={data} />)
  await act(async () => {})
  await act(async () => {
    fireEvent.press(screen.getByText('提交订单'))
    fireEvent.press(screen.getByText('提交订单'))
  })
  expect(dialogs().map(({ title }) => title)).toEqual(['支付提醒'])
})
