import type { City } from '../types/places'
import { searchCities, withRecentCity } from './citySearch'
import { letterSections } from './pinyin'

const city = (name: string) => ({ name }) as City
const cities = ['南京', '南宁', '济南', '海南州', '海南', '重庆', '厦门'].map(city)
const names = (list: City[]) => list.map(({ name }) => name).join(' ')

test.each([
  ['南', '南宁 南京 济南 海南州 海南'],
  ['海南', '海南'],
  [' 海南 ', '海南'],
  ['nanjing', '南京'],
  ['NanJing', '南京'],
  ['jing', '南京'],
  ['nj', ''],
  ['xiamen', '厦门'],
  ['12', ''],
  ['南12', ''],
  ['', ''],
])('"%s" finds %s', (text, found) => {
  expect(names(searchCities(cities, text))).toBe(found)
})

test('recent cities: two at most, none twice, never the city of the phone', () => {
  const [a, b, c] = cities
  expect(withRecentCity([a, b], c)).toEqual([b, c])
  expect(withRecentCity([a, b], a)).toEqual([a, b])
  expect(withRecentCity([a], b, b)).toEqual([a])
})

test('names stand under the letter of their first character', () => {
  const sections = letterSections([...cities, city('365')], ({ name }) => name)
  expect(sections.map(({ sortLetters, items }) => `${sortLetters} ${names(items)}`)).toEqual([
    'C 重庆',
    'H 海南州 海南',
    'J 济南',
    'N 南京 南宁',
    'X 厦门',
    '# 365',
  ])
})
