import { act, fireEvent, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, ScrollView } from 'react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { EntryPage } from './EntryPage'

beforeEach(jest.clearAllMocks)

test.each([
  ['a short phone the heading makes room', 272, 1],
  ['a long phone nothing moves', 420, 0],
  ['a split screen nothing hides the field', 120, 0],
])('above the keyboard of %s', (_, height, moves) => {
  renderScreen(
    <EntryPage status="content" back heading="手机登录">
      <AppText>登录</AppText>
    </EntryPage>,
  )
  const scroller = screen.UNSAFE_getByType(ScrollView)
  const scrollTo = jest.spyOn(scroller.instance, 'scrollTo').mockReturnValue(undefined)
  const layout = (y: number, high: number) => ({
    nativeEvent: { layout: { x: 0, y: w1(y), width: w1(375), height: w1(high) } },
  })
  fireEvent(screen.getByText('登录'), 'layout', layout(106, 386))
  fireEvent(scroller, 'layout', layout(0, 572))
  expect(scrollTo).not.toHaveBeenCalled()
  act(
    () => void DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 340, height: 300 } }),
  )
  fireEvent(scroller, 'layout', layout(0, height))
  expect(scrollTo).toHaveBeenCalledTimes(moves)
  act(() => void DeviceEventEmitter.emit('keyboardDidHide', {}))
})
