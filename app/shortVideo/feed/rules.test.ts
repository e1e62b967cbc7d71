import { nextPageOf, sourceOf } from './feedSource'
import { FOOTER, LONGEST_PULL, onDrag, onRelease, runsLow } from './ShortVideoSwipeRules'

const middle = { page: 1, count: 3, height: 800, moreData: true, loadingMore: false }
const last = { ...middle, page: 2 }

test.each([
  ['a flick', -25, 250, middle, { turn: { by: 1, duration: 200 } }],
  ['a slow short drag', -25, 400, middle, { springFrom: -LONGEST_PULL, togglesPause: false }],
  ['300 ms over half the height', 401, 300, middle, { turn: { by: -1, duration: 200 } }],
  ['a slow long drag', -401, 301, middle, { turn: { by: 1, duration: 400 } }],
  ['a tap', 10, 100, middle, { springFrom: 10, togglesPause: true }],
  ['a pull at the end', -90, 500, { ...last, moreData: false }, { springFrom: -90, togglesPause: false }],
  ['a pull that loads', -90, 500, { ...last, loadingMore: true }, { togglesPause: false }],
])('releasing after %s', (_, dy, time, place, outcome) => expect(onRelease(dy, time, place)).toEqual(outcome))

test('the ends of the list hold the finger back', () => {
  expect(onDrag(50, { ...middle, page: 0 })).toEqual({})
  expect(onDrag(-FOOTER, last)).toEqual({ offset: -FOOTER, loads: false })
  expect(onDrag(-LONGEST_PULL - 1, last)).toEqual({ loads: true })
  expect([runsLow(10, 5), runsLow(10, 6)]).toEqual([false, true])
})

test.each([
  [{}, 'public', 1],
  [{ data: Array(20), uiType: 'B' as const }, 'managed', 3],
  [{ data: Array(4), pageLimit: 20, productListType: 'product_home', productLenght: 45 }, 'homeGoods', 4],
  [{ data: Array(4), pageLimit: 20, productListType: 'product_special' }, 'specialGoods', 2],
])('feed %# goes on with the right source and page', (params, source, page) =>
  expect([sourceOf(params), nextPageOf(params)]).toEqual([source, page]),
)
