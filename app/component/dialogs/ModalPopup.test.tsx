import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { ask, dialogs } from '../../core/dialog'
import { AppText } from '../text/AppText'
import { DialogHost } from './DialogHost'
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

test('each question takes taps only after a moment, also one that follows in the same card', () => {
  jest.useFakeTimers()
  render(<DialogHost />)
  const buttons = [{ label: '确定' }]
  const takesTaps = () => !screen.queryByTestId('tap-shield')
  act(() =>
    [
      { title: '提示', buttons },
      { title: '提示', buttons },
    ].forEach(ask),
  )
  for (const _question of dialogs()) {
    expect(takesTaps()).toBe(false)
    act(() => jest.advanceTimersByTime(400))
    expect(takesTaps()).toBe(true)
    fireEvent.press(screen.getByText('确定'))
  }
  expect(dialogs()).toEqual([])
  jest.useRealTimers()
})
