import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { ActivityIndicator } from 'react-native'
import { formatTime } from './formatTime'
import { locationOf } from './PlaceButton'
import { type BufferingHandle, VideoBufferingIndicator } from './VideoBufferingIndicator'

test.each([
  [65.7, undefined, '1:05'],
  [3725, undefined, '62:05'],
  [-3, undefined, '0:00'],
  [90, 60, '1:00'],
  [Number.NaN, undefined, '0:00'],
])('%d seconds of %s show as %s', (seconds, duration, text) =>
  expect(formatTime(seconds, duration)).toBe(text),
)

test('the spinner shows while less than two seconds are ahead', () => {
  const ref = createRef<BufferingHandle>()
  render(<VideoBufferingIndicator ref={ref} />)
  const spins = (buffered: number) => {
    act(() => ref.current!.setBufferedTime(buffered))
    return screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0
  }
  ref.current!.setCurrentTime(10.5)
  expect([spins(12), spins(12.5)]).toEqual([true, false])
})

test.each([
  [
    { address: ' 文三路\n90号 ', lng: '120.15', lat: 30.28 },
    { lng: 120.15, lat: 30.28, addr: '文三路90号', name: '定位导航' },
  ],
  [{ address: '文三路', lng: '', lat: 30.28 }, null],
  [{ address: '', lng: 120, lat: 30 }, null],
  [undefined, null],
])('the place %j leads to %j', (place, location) => expect(locationOf(place)).toEqual(location))
