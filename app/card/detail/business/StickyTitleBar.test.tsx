import { act, render, screen } from '@testing-library/react-native'
import { Animated } from 'react-native'
import { StickyTitleBar } from './StickyTitleBar'

test('the title bar comes back each time that the card is scrolled down', () => {
  const scrolled = new Animated.Value(0)
  render(<StickyTitleBar scrolled={scrolled} name="青禾鲜果" onBack={() => {}} showList={() => {}} />)
  const shows = (offset: number) => {
    act(() => scrolled.setValue(offset))
    return screen.queryByText('青禾鲜果') !== null
  }
  expect([shows(200), shows(0), shows(200)]).toEqual([true, false, true])
})
