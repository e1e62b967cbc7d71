import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { AppText } from '../text/AppText'
import { CountdownButton, type CountdownButtonHandle } from './CountdownButton'

const button = (ref?: React.RefObject<CountdownButtonHandle | null>, counterKey = 'register') => (
  <CountdownButton ref={ref} counterKey={counterKey}>
    <AppText>获取验证码</AppText>
  </CountdownButton>
)
const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i++) act(() => jest.advanceTimersByTime(1000))
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('counts down and offers the code again', () => {
  const ref = createRef<CountdownButtonHandle>()
  render(button(ref))
  act(() => ref.current!.reset(60))
  screen.getByText('重新获取(60)')
  pass(59)
  screen.getByText('重新获取(1)')
  pass(1)
  screen.getByText('获取验证码')
})

test('the time for which the phone has slept counts', () => {
  const ref = createRef<CountdownButtonHandle>()
  render(button(ref))
  act(() => ref.current!.reset(60))
  jest.setSystemTime(Date.now() + 40_000)
  pass(1)
  screen.getByText('重新获取(19)')
  jest.setSystemTime(Date.now() + 3_600_000)
  pass(1)
  screen.getByText('获取验证码')
})

test('the delay goes on in another screen with the same key, until one of them goes', () => {
  const ref = createRef<CountdownButtonHandle>()
  const first = render(button(ref))
  act(() => ref.current!.reset(60))
  pass(10)
  const second = render(button())
  second.getByText('重新获取(50)')
  first.unmount()
  render(button()).getByText('获取验证码')
})
