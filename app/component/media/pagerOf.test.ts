import { pagerOf, withoutRemoved } from './pagerOf'

const [V, A, B] = ['https://a.com/v.mp4', 'https://a.com/a.jpg', 'https://a.com/b.jpg']

test.each([
  ['a picture behind a video', [V, A, B], 2, { list: [A, B], index: 1 }],
  ['the first picture behind three videos', [V, V, V, A, B], 3, { list: [A, B], index: 0 }],
  ['a picture between videos', [A, V, B, V], 2, { list: [A, B], index: 1 }],
  ['a place outside', [A, B], -1, { list: [A, B], index: 0 }],
])('the pager opens at %s', (_, set, tapped, expected) => expect(pagerOf(set, tapped)).toEqual(expected))

test.each([
  [[V, A, B], [B], [V, B]],
  [[A, V, B], [A], [A, V]],
  [[V, A], [], [V]],
  [
    [A, A, V, B],
    [A, B],
    [A, V, B],
  ],
])('%j with the pictures %j left is %j', (set, remaining, expected) =>
  expect(withoutRemoved(set, remaining)).toEqual(expected),
)
