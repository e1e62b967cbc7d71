import { failed, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import { NumberChanges } from './NumberChanges'

/** A platform that answers when the test says so. */
const platform = () => {
  const asked: number[] = []
  const waiting: ((answer: Answer<null>) => void)[] = []
  const onRefused = jest.fn()
  const numbers = new NumberChanges(({ num }) => {
    asked.push(num)
    return new Promise(answer => waiting.push(answer))
  }, onRefused)
  const next = async (answer: Answer<null>) => {
    waiting.shift()!(answer)
    await new Promise(setImmediate)
  }
  return { asked, numbers, onRefused, next }
}

const fine = succeeded(null, 'success', '')
const refused = failed(400, 'number.refused', '库存不足')

test('of quick changes only the last one follows the first', async () => {
  const { asked, numbers, next } = platform()
  for (const num of [2, 3, 4]) numbers.change('L1', num - 1, num)
  const settled = numbers.settled()
  await next(fine)
  await next(fine)
  expect(asked).toEqual([2, 4])
  expect(await settled).toBe(true)
})

test('after a refusal the line is back at what the platform has, and nothing is settled', async () => {
  const { numbers, onRefused, next } = platform()
  numbers.change('L1', 1, 2)
  numbers.change('L1', 2, 3)
  const settled = numbers.settled()
  await next(fine)
  await next(refused)
  expect(onRefused).toHaveBeenCalledWith('L1', 2, '库存不足')
  expect(await settled).toBe(false)
  expect(await numbers.settled()).toBe(true)
})
