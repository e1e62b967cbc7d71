import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../text/AppText'
import { PopoverMenu } from './PopoverMenu'

test('the menu follows its message, which moves when the keyboard closes', () => {
  jest.useFakeTimers()
  const messageAt = (y: number) =>
    jest.mocked((View.prototype as View).measureInWindow).mockImplementation(answer => answer(0, y, 100, 40))
  const menuTop = () => {
    let view = screen.getByText('复制')
    while (StyleSheet.flatten(view.props.style)?.top === undefined) view = view.parent!
    return StyleSheet.flatten(view.props.style).top
  }
  messageAt(300)
  render(
    <PopoverMenu menuData={[{ text: '复制' }]}>
      <AppText>你好</AppText>
    </PopoverMenu>,
  )
  fireEvent(screen.getByText('你好'), 'longPress')
  const top = menuTop()
  messageAt(500)
  fireEvent(screen.getByText('复制'), 'layout')
  act(() => jest.runOnlyPendingTimers())
  expect(menuTop()).toBe(top + 200)
  jest.useRealTimers()
})
