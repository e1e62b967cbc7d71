import { skuName } from '../publish/rules/typedSku'
import { hasRoom, setSpecificationDetail, valueRefusal, withDimensions } from './matrix'

const dimension = (code: string, texts: string[]) => ({
  index: 0,
  code,
  name: code,
  textArr: texts.map(text => ({ text })),
})
const matrix = (...values: string[][]) => values.map((texts, i) => dimension(`S${i}`, texts))
const counted = (...counts: number[]) =>
  matrix(...counts.map(length => Array.from({ length }, (_, i) => `${i}`)))

test.each([
  ['a value is added', [['红', '蓝', '绿']], ['红 9', '蓝 9', '绿 ']],
  ['a value is renamed', [['红', '青']], ['红 9', '青 ']],
  ['an empty second dimension comes', [['红', '蓝'], []], ['红 9', '蓝 9']],
  [
    'it gets values',
    [
      ['红', '蓝'],
      ['S', 'M'],
    ],
    ['红-S ', '红-M ', '蓝-S ', '蓝-M '],
  ],
  ['the first has no value', [[], ['S']], []],
])('%s', (_, values, expected) => {
  const typed = setSpecificationDetail(matrix(['红', '蓝']), []).map(sku => ({ ...sku, referencePrice: '9' }))
  const rebuilt = setSpecificationDetail(matrix(...values), typed)
  expect(rebuilt.map(sku => `${skuName(sku)} ${sku.referencePrice ?? ''}`)).toEqual(expected)
})

test.each([
  [[20, 10], 0, true],
  [[21, 10], 0, false],
  [[218], 0, true],
  [[219], 0, false],
  [[219, 0], 1, true],
  [[219, 1], 1, false],
])('%j values, and one more in dimension %i: %s', (counts, place, fits) => {
  expect(hasRoom(counted(...counts), place)).toBe(fits)
})

test.each([
  ['', undefined, '请填写名称'],
  ['红', undefined, '不能添加重名'],
  [' 红', undefined, ''],
  ['红', 0, ''],
  ['红', 1, '不能添加重名'],
])('the value %j at %s', (text, place, refusal) => {
  expect(valueRefusal(dimension('S', ['红', '蓝']), text, place)).toBe(refusal)
})

test('a dimension is never there twice, and there is no third', () => {
  const catalogue = ['A', 'B', 'C'].map(code => ({ code, name: code }))
  const after = (held: number[], chosen: number[]) =>
    withDimensions(withDimensions([], catalogue, held), catalogue, chosen).map(({ code }) => code)
  expect([after([1], [0, 1]), after([0, 1], [1, 2])]).toEqual([
    ['B', 'A'],
    ['A', 'B'],
  ])
})
