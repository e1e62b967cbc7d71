import { fireEvent, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { renderFor } from '../../core/hooks/renderScreen'
import MerchantNatureSelect from './MerchantNatureSelect'

test('the choice reaches the screen that asked for it', async () => {
  const requests: any[] = []
  const stop = listen('NavView', request => requests.push(request))
  const choice = renderFor('MerchantNatureSelect', MerchantNatureSelect, { merchantData: { nature: 1 } })
  fireEvent.press(screen.getByText('个人'))
  fireEvent.press(screen.getByText('保存'))
  expect(await choice).toEqual({ nature: 0, reason: '' })
  expect(requests.at(-1)).toEqual({ func: 'pop' })
  stop()
})
