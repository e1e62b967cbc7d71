import { pageFromZero, pageOf } from './paging'

const ROWS = ['a', 'b', 'c']

test.each([
  [undefined, 'ab', 'ab'],
  ['0', 'ab', 'ab'],
  ['1', 'ab', 'c'],
  ['2', 'c', ''],
])('page %s is "%s" counted from 1 and "%s" counted from 0', (index, fromOne, fromZero) => {
  expect(pageOf(ROWS, { index, limit: '2' }).list.join('')).toBe(fromOne)
  expect(pageFromZero(ROWS, { index, limit: '2' })).toMatchObject({
    list: [...fromZero],
    index: Number(index ?? 0),
  })
})
