import { pagerOf, removedPlace } from './pagerOf'

const [V, A, B] = ['https://a.com/v.mp4', 'https://a.com/a.jpg', 'https://a.com/b.jpg']

test.each([
  ['a picture behind a video', [V, A, B], 2, { list: [A, B], index: 1 }],
  ['the first picture behind three videos', [V, V, V, A, B], 3, { list: [A, B], index: 0 }],
  ['a picture between videos', [A, V, B, V], 2, { list: [A, B], index: 1 }],
  ['a place outside', [A, B], -1, { list: [A, B], index: 0 }],
])('the pager opens at %s', (_, set, tapped, expected) => expect(pagerOf(set, tapped)).toEqual(expected))

test.each([
  [[V, A, B], [B], 1],
  [[A, V, B], [A], 2],
  [[V, A], [], 1],
  [[A, V, A, B], [A, B], 2],
  [[V, A], [A], -1],
])('of %j the pager left %j: place %i is gone', (set, remaining, place) =>
  expect(removedPlace(set, remaining)).toBe(place),
)
