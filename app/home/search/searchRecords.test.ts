import { withSearch } from './searchRecords'

const full = Array.from({ length: 12 }, (_, i) => `t${i + 1}`)

test.each([
  ['a new text comes first', ['a', 'b'], 'c', ['c', 'a', 'b']],
  ['a known text keeps its place', ['a', 'b', 'c'], 'b', ['a', 'b', 'c']],
  ['the oldest text goes', full, 'new', ['new', ...full.slice(0, 11)]],
  ['even when it is the one searched for', full, 't12', full.slice(0, 11)],
])('%s', (_, records, text, expected) => {
  expect(withSearch(records, text)).toEqual(expected)
})
