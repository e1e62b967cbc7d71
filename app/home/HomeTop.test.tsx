import { act, render } from '@testing-library/react-native'
import { createRef, Profiler } from 'react'
import { w1 } from '../component/screenScale'
import { HomeTop, type HomeTopHandle } from './HomeTop'

test('scrolling renders the header only while its ground fades', () => {
  const top = createRef<HomeTopHandle>()
  const rendered = jest.fn()
  render(
    <Profiler id="top" onRender={rendered}>
      <HomeTop ref={top} />
    </Profiler>,
  )
  const rendersAt = (offset: number) => {
    rendered.mockClear()
    act(() => top.current!.follow(offset))
    return rendered.mock.calls.length
  }
  const offsets = [0, w1(50), w1(100), w1(300), w1(5000), w1(100), w1(50)]
  expect(offsets.map(rendersAt)).toEqual([0, 1, 1, 0, 0, 0, 1])
})
