import { atEnd, FlatListState } from './PagedFlatList'

const { IDLE, LoadMore, Refreshing } = FlatListState

test.each([
  [40, 20, IDLE, 'more'],
  [45, 20, IDLE, 'last'],
  [45, 0, IDLE, 'more'],
  [0, 20, IDLE, 'none'],
  [40, 20, LoadMore, 'none'],
  [40, 20, Refreshing, 'none'],
  [40, 20, false, 'none'],
])('%i rows in pages of %i, refreshing %s: %s', (rows, pageSize, refreshing, meaning) => {
  expect(atEnd(rows, pageSize, refreshing)).toBe(meaning)
})
