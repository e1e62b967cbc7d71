import { exampleGoods } from '../core/examples/exampleGoods'
import { isSamePlay, playingGoods } from './playRule'

const goods = (...illustration: string[]) => exampleGoods({ fileJson: JSON.stringify({ illustration }) })
const film = goods('a.jpg', 'b.mp4')

test('of the visible goods the first two with a video play', () => {
  const visible = [
    { item: goods('a.jpg'), index: 3 },
    { item: film, index: 4 },
    { item: null, index: 5 },
    { item: film, index: null },
    { item: film, index: 7 },
    { item: film, index: 6 },
  ]
  expect(playingGoods(visible)).toEqual({ 4: true, 7: true })
  expect(playingGoods([{ item: exampleGoods({ fileJson: 'no JSON' }), index: 0 }])).toEqual({})
})

test('the order of the report does not make another choice', () => {
  expect(isSamePlay({ 4: true, 7: true }, { 7: true, 4: true })).toBe(true)
  expect(isSamePlay({ 4: true }, { 4: true, 7: true })).toBe(false)
})
