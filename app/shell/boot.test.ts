import { d } from '../core/state'
import { boot } from './boot'

test('a line that swallows requests does not hold up a phone that has kept the initial data', async () => {
  jest.useFakeTimers()
  global.fetch = jest.fn(() => new Promise(() => {})) as any
  d.rsa = { modulus: '1', exponent: '1' }
  const started = boot()
  await jest.advanceTimersByTimeAsync(5000)
  expect(await started).toBe(true)
})
