import { staffRole } from './staffRole'

test.each([
  [0, 0],
  ['2', 2],
  [3, -1],
  ['', -1],
  [null, -1],
])('the role %j counts as %d', (role, counted) => {
  expect(staffRole(role)).toBe(counted)
})
