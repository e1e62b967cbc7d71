import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'expo-image'
import { AppText } from '../text/AppText'
import { LoopPager } from './LoopPager'
import { NetImage } from './NetImage'

test('a row that turns by itself rests while another screen covers it', () => {
  jest.useFakeTimers()
  const heard: Record<string, () => void> = {}
  const navigation: any = {
    isFocused: () => true,
    addListener: (event: string, listener: () => void) => {
      heard[event] = listener
      return () => undefined
    },
  }
  const turned = jest.fn()
  const pages = ['1', '2', '3'].map(text => <AppText key={text}>{text}</AppText>)
  render(
    <NavigationContext.Provider value={navigation}>
      <LoopPager width={300} height={100} every={1000} onTurn={turned} pages={pages} />
    </NavigationContext.Provider>,
  )
  const pass = (seconds: number) => {
    for (let i = 0; i < seconds; i++) act(() => jest.advanceTimersByTime(1000))
  }
  pass(1)
  act(() => heard.blur())
  pass(5)
  expect(turned.mock.calls).toEqual([[1]])
  act(() => heard.focus())
  pass(1)
  expect(turned.mock.calls).toEqual([[1], [2]])
  jest.useRealTimers()
})

test('the first picture comes alone, and a page without its picture does not turn', () => {
  jest.useFakeTimers()
  const turned = jest.fn()
  const pages = ['/1.png', '/2.png', '/3.png'].map(uri => <NetImage key={uri} source={{ uri }} />)
  render(<LoopPager width={300} height={100} every={1000} onTurn={turned} pages={pages} />)
  const pictures = () => screen.UNSAFE_getAllByType(Image)
  const pass = () => act(() => jest.advanceTimersByTime(5000))
  pass()
  expect(pictures()).toHaveLength(1)
  fireEvent(pictures()[0], 'loadEnd')
  expect(pictures()).toHaveLength(3)
  pass()
  pass()
  expect(turned.mock.calls).toEqual([[1]])
  jest.useRealTimers()
})
