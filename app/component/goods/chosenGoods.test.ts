import { toggleChosen } from './chosenGoods'

test('goods that are chosen anew stand last, and no more than allowed are chosen', () => {
  const [a, b, c] = ['A', 'B', 'C'].map(code => ({ code }))
  expect(toggleChosen([a, b], a, 2)).toEqual([b])
  expect(toggleChosen([b], a, 2)).toEqual([b, a])
  expect(toggleChosen([a, b], c, 2)).toBeNull()
})
