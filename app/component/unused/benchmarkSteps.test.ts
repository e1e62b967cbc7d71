/*
 * Feeds each step's cards into the next and sorts them by `zIndex`, front first. Seven steps are
 * enough to see the five entries start over.
 */
import { FIRST_CARDS, stepCards } from './benchmarkSteps'

test('five entries leave in turn, each from the front, while one comes back behind the others', () => {
  let cards = FIRST_CARDS
  const left = [0, 1, 2, 3, 4, 5, 6].map(counter => {
    cards = stepCards(cards, counter)
    const fromFront = [...cards].sort((a, b) => b.zIndex - a.zIndex)
    expect(fromFront.map(card => card.move)).toEqual(['exit', 'second', 'third', 'reentry'])
    return fromFront[0].entry
  })
  expect(left).toEqual([0, 1, 2, 3, 4, 0, 1])
})
