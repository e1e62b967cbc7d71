import { toMapGrid } from './mapGrid'

test.each([
  ['Beijing', 116.404, 39.915, 116.410244, 39.916404],
  ['New York', -74.006, 40.7128, -74.006, 40.7128],
])('%s lies on the map where its grid has it', (_, longitude, latitude, east, north) => {
  const point = toMapGrid({ longitude, latitude })
  expect(point.longitude).toBeCloseTo(east, 6)
  expect(point.latitude).toBeCloseTo(north, 6)
})
