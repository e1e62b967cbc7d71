import { areAllChosen } from './lists'

test.each([
  ['off while one is missing', ['a', 'b'], ['a'], false],
  ['on with the last one', ['a', 'b'], ['b', 'a'], true],
  ['off where nothing can be chosen', [], ['a'], false],
])('全选 is %s', (_, choosable, chosen, isOn) => {
  expect(areAllChosen(choosable, one => chosen.includes(one))).toBe(isOn)
})
