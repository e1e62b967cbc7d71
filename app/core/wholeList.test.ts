import { succeeded } from './answer'
import { wholeList } from './wholeList'

const all = Array.from({ length: 45 }, (_, place) => ({ id: String(place) }))

test.each([
  ['at most 20 rows at a time', (skip: number) => all.slice(skip, skip + 20), 45],
  ['everything', (skip: number) => all.slice(skip), 45],
  ['everything again and again', () => all, 45],
  ['nothing', () => null, 0],
])('a whole list arrives where the platform answers %s', async (_, rows, count) => {
  const { data } = await wholeList(async skip => succeeded(rows(skip), '', ''))
  expect(data).toHaveLength(count)
})
