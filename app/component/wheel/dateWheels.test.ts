import { format } from '../../core/utils/dates'
import { capDay, dateColumns, dateOf, dateTexts } from './dateWheels'

test.each([
  ['2024 2 31', '29日'],
  ['2023 2 31', '28日'],
  ['2100 2 29', '28日'],
  ['2000 2 30', '29日'],
  ['2024 4 31', '30日'],
  ['2024 1 31', '31日'],
])('in %s the day wheel stands on %s', (chosen, day) => {
  const [year, month, wanted] = chosen.split(' ')
  expect(capDay([`${year}年`, `${month}月`, `${wanted}日`])).toEqual([`${year}年`, `${month}月`, day])
})

test.each([
  ['YYYY-MM', ['2024年', '5月'], '2024-05-01 00:00'],
  ['YYYY-MM-DD HH:mm', ['2024年', '5月', '3日', '9时', '7分'], '2024-05-03 09:07'],
])('wheels of %s give the time that they show', (pattern, texts, shown) => {
  const chosen = dateOf(texts)
  expect(format(chosen, 'YYYY-MM-DD HH:mm')).toBe(shown)
  expect(dateTexts(chosen, pattern)).toEqual(texts)
})

test('years run from 1970 to 99 years ahead', () => {
  const [years] = dateColumns('YYYY', new Date(2024, 0, 1))
  expect([years[0], years.at(-1)]).toEqual(['1970年', '2123年'])
})
