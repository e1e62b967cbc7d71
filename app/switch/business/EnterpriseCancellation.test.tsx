import { fireEvent, render, screen } from '@testing-library/react-native'
import { Modal } from 'react-native'
import { EnterpriseCancellation } from './EnterpriseCancellation'

test('the back key leaves the warning before an enterprise ends', () => {
  const onClose = jest.fn()
  render(<EnterpriseCancellation visible onClose={onClose} />)
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose', { nativeEvent: {} })
  expect(onClose).toHaveBeenCalledTimes(1)
})
