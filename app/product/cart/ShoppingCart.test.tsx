import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { emit } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import { countWrite } from '../../core/writes'
import { QuantityStepper } from '../choice/QuantityStepper'
import { exampleLine } from './exampleCart'
import ShoppingCart from './ShoppingCart'

jest.mock('../choice/QuantityStepper', () => ({ QuantityStepper: jest.fn(() => null) }))

test('the cart loads for a change under another screen, and no more when the user leaves it', async () => {
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([], '', ''))
  const navigation = { addListener: () => () => {}, isFocused: () => false }
  const page = render(
    <NavigationContext value={navigation as never}>
      <ShoppingCart />
    </NavigationContext>,
  )
  await act(async () => {})
  expect(get).toHaveBeenCalledTimes(1)
  page.unmount()
  await act(async () => {})
  expect(get).toHaveBeenCalledTimes(1)

  const covered = render(
    <NavigationContext value={navigation as never}>
      <ShoppingCart />
    </NavigationContext>,
  )
  await act(async () => emit('reLoadCartNum'))
  expect(get).toHaveBeenCalledTimes(3)
  covered.unmount()
})

test('a tick draws its own line anew, and not the whole cart', async () => {
  const lines = ['1', '2', '3'].map(id => exampleLine(id))
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(lines, '', ''))
  render(<ShoppingCart />)
  await act(async () => {})
  const drawn = jest.mocked(QuantityStepper)
  expect(drawn).toHaveBeenCalledTimes(3)
  const box = screen.getAllByRole('checkbox', { checked: false })[1]
  await act(async () => fireEvent.press(box))
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(1)
  expect(drawn).toHaveBeenCalledTimes(4)
})

test('what the buyer has bought up without the cart is sold out there, and his other ticks stay', async () => {
  const listeners = new Map<string, () => void>()
  const addListener = (event: string, listener: () => void) => {
    const former = listeners.get(event)
    listeners.set(event, () => {
      former?.()
      listener()
    })
  }
  const get = jest.spyOn(httpClient, 'get')
  get.mockResolvedValue(succeeded([exampleLine('1'), exampleLine('2')], '', ''))
  render(
    <NavigationContext value={{ addListener, isFocused: () => true } as never}>
      <ShoppingCart />
    </NavigationContext>,
  )
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getAllByRole('checkbox')[0]))
  expect(screen.queryAllByRole('checkbox', { checked: false })).toEqual([])
  await act(async () => listeners.get('blur')?.())
  countWrite(Promise.resolve())
  get.mockResolvedValue(succeeded([exampleLine('1', { status: 0 }), exampleLine('2')], '', ''))
  await act(async () => listeners.get('focus')?.())
  screen.getByText('已售罄')
  expect(screen.getAllByRole('checkbox', { checked: false })).toHaveLength(1)
})
