import { fireEvent, screen } from '@testing-library/react-native'
import { TextInput } from 'react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { d } from '../../core/state'
import MineResetPassword from '../password/MineResetPassword'
import MineAuthcPhone from './MineAuthcPhone'
import MineAuthcPhoneUnbinding from './MineAuthcPhoneUnbinding'

test.each([
  ['a new password', MineResetPassword],
  ['a phone number', MineAuthcPhone],
  ['the end of a phone number', MineAuthcPhoneUnbinding],
])('Enter in the last field sends the form for %s, which says what it lacks', (_, Screen) => {
  d.user = { id: 'U1', phone: '13800000001' } as never
  const told = jest.fn()
  const stop = listen('toast', told)
  renderScreen(<Screen />)
  fireEvent(screen.UNSAFE_getAllByType(TextInput).at(-1)!, 'submitEditing')
  stop()
  expect(told).toHaveBeenCalledTimes(1)
})
