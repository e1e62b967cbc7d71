import { checkNumber, getMaxAndMin } from './priceNumberUtils'

test.each([
  ['12.3.4', '12.34'],
  ['a1b2', '12'],
  [-3, '3'],
  ['.5', '5'],
  ['..5', '.5'],
  ['1..2', '1.2'],
  ['１２', ''],
])('the typed number %s becomes %s', (typed, clean) => expect(checkNumber(typed)).toBe(clean))

test('a range of prices, or one', () => {
  expect(getMaxAndMin([{ price: 2500 }, { price: 1000 }])).toBe('10.00-25.00')
  expect(getMaxAndMin([{ price: 990 }, { price: 990 }])).toBe('9.90')
})
