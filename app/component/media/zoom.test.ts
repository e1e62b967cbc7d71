import { doubleTap, drag, fitted, REST, turn, zoomAt } from './zoom'

const stage = { width: 400, height: 800 }
const picture = fitted({ width: 1000, height: 1000 }, stage)

test('an unzoomed picture leaves a drag to the row of pages', () => {
  expect(drag(REST, { x: -50, y: 30 }, picture, stage)).toEqual({ ...REST, strip: -50 })
})

test('a zoomed picture follows to its edge, the row takes the rest, and gives it back first', () => {
  const zoomed = { ...REST, scale: 2 }
  const beyond = drag(zoomed, { x: -230, y: 0 }, picture, stage)
  expect(beyond).toEqual({ ...zoomed, x: -200, strip: -30 })
  expect(drag(beyond, { x: 40, y: 0 }, picture, stage)).toEqual({ ...zoomed, x: -190, strip: 0 })
})

test('zooming keeps the point under the fingers, within 1 and 4', () => {
  expect(zoomAt(REST, { x: 100, y: 0 }, 2, picture, stage)).toEqual({ ...REST, scale: 2, x: -100 })
  expect(zoomAt(REST, { x: 0, y: 0 }, 9, picture, stage).scale).toBe(4)
  expect(zoomAt({ ...REST, scale: 2, x: 200 }, { x: 0, y: 0 }, 0.1, picture, stage)).toEqual(REST)
})

test('a double tap zooms in and out again', () => {
  const near = doubleTap(REST, { x: 0, y: 0 }, picture, stage)
  expect(near.scale).toBe(2.5)
  expect(doubleTap(near, { x: 80, y: 9 }, picture, stage)).toEqual(REST)
})

test.each([
  [-130, 0, 1],
  [-20, -0.5, 1],
  [-20, 0, 0],
  [130, 0, -1],
  [20, -0.9, 0],
])('released at %i with speed %d it turns by %i', (strip, speed, pages) =>
  expect(turn(strip, speed, 400)).toBe(pages),
)
