import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter } from 'react-native'
import { IndexedSectionList } from './IndexedSectionList'

test('the letters make room for the keyboard, and come back when it closes', () => {
  render(
    <IndexedSectionList
      sections={[{ sortLetters: 'A', items: ['阿木'] }]}
      letters={['A']}
      sectionHeight={30}
      rowHeight={60}
      renderSection={() => null}
      renderItem={() => null}
    />,
  )
  const letters = () => screen.queryByLabelText('字母索引')
  const keyboard = (event: string) => {
    act(() => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 340, height: 300 } }))
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width: 360, height: 272 } } })
  }
  expect(letters()).toBeOnTheScreen()
  keyboard('keyboardDidShow')
  expect(letters()).toBeNull()
  keyboard('keyboardDidHide')
  expect(letters()).toBeOnTheScreen()
})
