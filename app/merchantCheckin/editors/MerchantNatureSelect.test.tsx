import { NavigationRouteContext } from '@react-navigation/native'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { openFor } from '../../core/routing/openFor'
import MerchantNatureSelect from './MerchantNatureSelect'

test('the choice reaches the screen that asked for it', async () => {
  const requests: any[] = []
  const stop = listen('NavView', request => requests.push(request))
  const choice = openFor('MerchantNatureSelect', { merchantData: { nature: 1 } })
  const { name, options } = requests[0]
  render(
    <NavigationRouteContext value={{ key: 'nature', name, params: options }}>
      <MerchantNatureSelect {...options} />
    </NavigationRouteContext>,
  )
  fireEvent.press(screen.getByText('个人'))
  fireEvent.press(screen.getByText('保存'))
  expect(await choice).toEqual({ nature: 0, reason: '' })
  expect(requests.at(-1)).toEqual({ func: 'pop' })
  stop()
})
