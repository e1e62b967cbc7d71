import { NavigationContext } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { emit } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import ShoppingCart from './ShoppingCart'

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
