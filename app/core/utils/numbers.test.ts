import { number, plainNumber } from './numbers'

test.each([
  ['１２．５０', '12.50'],
  [' 1。5 ', '1.5'],
  ['1,200', '1200'],
  ['12，345，678.5', '12345678.5'],
  ['1,20', '1,20'],
  ['0,500', '0,500'],
  ['1。5。0', '1.5。0'],
  ['.5', '.5'],
  ['5²', '5²'],
])('the typed number %s is read as %s', (typed, plain) => expect(plainNumber(typed)).toBe(plain))

test('what is no number counts as 0, and never as its beginning', () => {
  expect(['1,200', '1,20', '12abc', '', null].map(number)).toEqual([1200, 0, 0, 0, 0])
})
