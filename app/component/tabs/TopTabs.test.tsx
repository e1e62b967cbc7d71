import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type Animated, PanResponder, type PanResponderCallbacks, StyleSheet, Text } from 'react-native'
import { useEveryInView } from '../../core/hooks/lifetime'
import { TopTabs } from './TopTabs'

// React Native's own animations, which the phone runs by itself. It says where they have ended.
jest.mock('react-native/Libraries/Animated/AnimatedMock', () =>
  jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation'),
)
type End = (result: object) => void
const mockRunning: (() => void)[] = []
jest.mock('react-native/Libraries/Animated/NativeAnimatedModule', () => {
  const startAnimatingNode = (
    _id: number,
    _node: number,
    { toValue }: Animated.TimingAnimationConfig,
    end: End,
  ) => mockRunning.push(() => end({ finished: true, value: toValue, offset: 0 }))
  return {
    __esModule: true,
    default: new Proxy(
      {},
      { get: (_, name) => (name === 'startAnimatingNode' ? startAnimatingNode : () => {}) },
    ),
  }
})

const tabs = ['甲', '乙', '丙'].map(key => ({ key, name: key }))

/** How far React has shifted a page. There it measures the touches on its buttons. */
const shiftOf = (page: string) => {
  let view = screen.getByText(`page ${page}`, { includeHiddenElements: true }).parent
  while (view && !StyleSheet.flatten(view.props.style)?.transform) view = view.parent
  return StyleSheet.flatten(view?.props.style).transform[0].translateX
}

test('buttons are measured where their page stands, also after a swipe', async () => {
  const created = jest.spyOn(PanResponder, 'create')
  render(<TopTabs tabs={tabs} renderPage={key => <Text>{`page ${key}`}</Text>} />)
  const finger = created.mock.lastCall![0] as Required<PanResponderCallbacks>
  const doing = async (work: () => void) => {
    await act(async () => work())
    await act(async () => mockRunning.splice(0).forEach(end => void end()))
  }
  await doing(() =>
    screen.getByTestId('tabPages').props.onLayout({ nativeEvent: { layout: { width: 360 } } }),
  )

  await doing(() => {
    const swipe = { dx: -200, vx: -1 } as Parameters<typeof finger.onPanResponderMove>[1]
    const event = {} as Parameters<typeof finger.onPanResponderMove>[0]
    finger.onPanResponderGrant(event, swipe)
    finger.onPanResponderMove(event, swipe)
    finger.onPanResponderRelease(event, swipe)
  })
  expect(shiftOf('乙')).toBe(0)
  for (const tab of ['丙', '甲']) {
    await doing(() => fireEvent.press(screen.getByRole('tab', { name: tab })))
    expect(shiftOf(tab)).toBe(0)
  }
})

const ticks = jest.fn()
function Clock({ page }: { page: string }) {
  useEveryInView(1000, () => ticks(page))
  return null
}

test('a clock rests while its page lies behind another tab', () => {
  jest.useFakeTimers()
  render(<TopTabs tabs={tabs} renderPage={key => <Clock page={key} />} />)
  const ticksIn = (seconds: number) => {
    act(() => jest.advanceTimersByTime(seconds * 1000))
    return ticks.mock.calls.splice(0).map(([page]) => page)
  }
  expect(ticksIn(2)).toEqual(['甲', '甲'])
  fireEvent.press(screen.getByRole('tab', { name: '乙' }))
  expect(ticksIn(2)).toEqual(['乙', '乙'])
  fireEvent.press(screen.getByRole('tab', { name: '甲' }))
  // The first one at once, so that it is right when it shows.
  expect(ticksIn(2)).toEqual(['甲', '甲', '甲'])
  jest.useRealTimers()
})
