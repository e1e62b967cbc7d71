import { succeeded } from './answer'
import { wholeList, wholePages } from './wholeList'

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

test('a search for one row ends with the answer that brings it', async () => {
  const ask = jest.fn(async (skip: number) => succeeded(all.slice(skip, skip + 20), '', ''))
  expect((await wholeList(ask, ({ id }) => id === '25')).data).toHaveLength(40)
  expect(ask).toHaveBeenCalledTimes(2)
})

test.each([
  ['tells how many pages it has', 3, 3],
  ['does not', undefined, 4],
])('all pages arrive where the platform %s', async (_, page, requests) => {
  const ask = jest.fn(async (index: number) =>
    succeeded(
      { list: all.slice((index - 1) * 20, index * 20), index, limit: 20, count: all.length, page },
      '',
      '',
    ),
  )
  expect((await wholePages(ask)).data).toEqual(all)
  expect(ask).toHaveBeenCalledTimes(requests)
})
