import { NavigationContext } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { AppText } from '../text/AppText'
import { LoopPager } from './LoopPager'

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
