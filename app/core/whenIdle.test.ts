import { whenIdle } from './whenIdle'

test.each([
  ['idle at once', 0],
  ['busy for long', 11_000],
])('on a phone that is %s, the work is done within a second, and once', (_, busy) => {
  jest.useFakeTimers()
  const idle = jest.fn((begin: () => void) => setTimeout(begin, busy))
  Object.assign(globalThis, { requestIdleCallback: idle })
  const work = jest.fn()
  whenIdle(work)
  jest.advanceTimersByTime(1000)
  expect(work).toHaveBeenCalledTimes(1)
  jest.runAllTimers()
  expect(work).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})
