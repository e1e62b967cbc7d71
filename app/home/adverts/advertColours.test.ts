import { firstColours, pageColours } from './advertColours'

test.each(['#FF8A65', '#ff8a6580'])('%s is a colour', color1 => {
  expect(firstColours({ color1 }, 'usual')[0]).toBe(color1)
})

test.each([undefined, '#F86', 'FF8A6580', '# FF8A6580', '#FF8A65800', 'red'])(
  '%s is none, the usual one serves',
  color1 => {
    expect(firstColours({ color1 }, 'usual')[0]).toBe('usual')
  },
)

test.each([
  ['two colours', { color1: '#FF8A65', color2: '#111111,#222222' }, ['#111111', '#222222'], 2],
  ['one colour', { color1: '#FF8A65', color2: '#111111' }, '', 1],
  ['no ground', { color2: '#111111,#222222' }, '', 2],
])('the gradient of an advert with %s', (_, advert, atFirst, later) => {
  expect(firstColours(advert, 'usual')[1]).toEqual(atFirst)
  expect(pageColours(advert, 'usual')[1]).toHaveLength(later)
})
