import { fireEvent, render, screen } from '@testing-library/react-native'
import { AppText } from '../text/AppText'
import { ModalPopup } from './ModalPopup'

test('the second tap of a double tap on the opener does not close the layer, a later one does', () => {
  jest.useFakeTimers()
  const close = jest.fn()
  render(
    <ModalPopup visible onClose={close}>
      <AppText>确认</AppText>
    </ModalPopup>,
  )
  const tapBackdrop = () => fireEvent.press(screen.getByText('确认'))
  jest.advanceTimersByTime(200)
  tapBackdrop()
  expect(close).not.toHaveBeenCalled()
  jest.advanceTimersByTime(400)
  tapBackdrop()
  expect(close).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
