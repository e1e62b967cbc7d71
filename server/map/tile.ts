/*
 * Draws one square of the map as an SVG string. `tile` derives a cutting, which holds the zoom,
 * the scale and the edges of the square in map pixels, and hands it to the functions for the
 * layers. These compute their shapes in coordinates of the whole map and move them into the square
 * with `at`, so neighbouring tiles fit together without knowing of each other. The layers are
 * painted in the order in which `tile` joins them, and later ones cover earlier ones.
 */
import type { Cutting } from './cutting'
import { labels } from './labels'
import { type Point, ZOOM } from './projection'
import { BLOCK, bend, chance, kindOf, type StreetKind } from './streets'
import { waters } from './water'

const SIZE = 256
const COLOURS = {
  land: '#F6F4EF',
  building: '#ECE9E2',
  edge: '#E3DFD6',
  park: '#D3EBC9',
  water: '#BBDDF4',
}

interface StreetLook {
  width: number
  fill: string
  casing: string
  /** Drawn from this zoom on. */
  from: number
}

const STREETS: Record<StreetKind, StreetLook> = {
  lane: { width: 9, fill: '#FFFFFF', casing: '#E6E2D9', from: 15 },
  main: { width: 17, fill: '#FFFFFF', casing: '#DDD8CD', from: 13 },
  trunk: { width: 26, fill: '#FFE7AE', casing: '#EFCB80', from: 9 },
}

/**
 * Shifts by the corner of the cutting, then scales. With a left edge of 128 and a scale of 2, x =
 * 130 becomes 4.0.
 */
const at = (cut: Cutting, { x, y }: Point) =>
  `${((x - cut.left) * cut.scale).toFixed(1)} ${((y - cut.top) * cut.scale).toFixed(1)}`

const path = (cut: Cutting, points: Point[]) => `M${points.map(point => at(cut, point)).join('L')}`

/** Blocks that touch the cutting; streets bend less than half a block. */
const range = (start: number, side: number) => {
  // Starts one block early and ends late, because a bent street can reach in from outside. Start
  // 256 and side 256 give first = 1 and six indexes, 1 to 6.
  const first = Math.floor(start / BLOCK) - 1
  const count = Math.ceil(side / BLOCK) + 3
  return Array.from({ length: count }, (_, i) => first + i)
}

/**
 * The corners are fractions of a block and are bent one by one, so parks and houses lean with the
 * streets around them.
 */
const quarter = (column: number, row: number, [x, y, width, height]: number[]) =>
  [
    [x, y],
    [x + width, y],
    [x + width, y + height],
    [x, y + height],
  ].map(([dx, dy]) => bend(column + dx, row + dy))

const HOUSES = [
  [0.14, 0.16, 0.3, 0.26],
  [0.52, 0.16, 0.34, 0.26],
  [0.14, 0.54, 0.44, 0.3],
  [0.66, 0.54, 0.2, 0.3],
]

const isPark = (column: number, row: number) => chance(column, row) < 0.07

const blocks = (cut: Cutting) => {
  // Below zoom 14 there are no blocks, at 14 only parks, and from 15 on houses as well.
  if (cut.zoom < 14) return ''
  const parks: string[] = []
  const houses: string[] = []
  for (const column of range(cut.left, cut.side)) {
    for (const row of range(cut.top, cut.side)) {
      if (isPark(column, row)) parks.push(`${path(cut, quarter(column, row, [0, 0, 1, 1]))}Z`)
      else if (cut.zoom > 14) {
        for (const [i, house] of HOUSES.entries()) {
          // Purpose 0 already decides about parks, so the houses use 1 to 4. The number depends
          // only on the grid, so a house cut by a tile's edge stands on both sides.
          if (chance(column, row, i + 1) > 0.25) houses.push(`${path(cut, quarter(column, row, house))}Z`)
        }
      }
    }
  }
  return `<path fill="${COLOURS.park}" d="${parks.join('')}"/><path fill="${COLOURS.building}" stroke="${COLOURS.edge}" stroke-width=".6" d="${houses.join('')}"/>`
}

const middle = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })

/** A curve that passes between the points. */
const curve = (cut: Cutting, points: Point[]) =>
  `M${at(cut, middle(points[0], points[1]))}${points
    .slice(1, -1)
    .map((point, i) => `Q${at(cut, point)} ${at(cut, middle(point, points[i + 2]))}`)
    .join('')}`

const rivers = (cut: Cutting) =>
  waters
    .filter(({ width }) => width)
    .map(
      ({ width = 0, shape }) =>
        `<path fill="none" stroke="${COLOURS.water}" stroke-width="${(width * cut.scale).toFixed(1)}" d="${curve(cut, shape)}"/>`,
    )
    .join('')

/** Streets cross rivers on bridges, but end at lakes. */
const lakes = (cut: Cutting) =>
  waters
    .filter(({ width }) => !width)
    .map(({ shape }) => {
      // With `paint-order` the fill covers the inner half of the stroke. Of its 44 map pixels, 22
      // remain outside as a shore.
      const shore = `stroke="${COLOURS.park}" stroke-width="${(44 * cut.scale).toFixed(1)}" paint-order="stroke"`
      // Repeating the first two points leads the curve back to the middle between them, where it
      // began.
      return `<path fill="${COLOURS.water}" ${shore} d="${curve(cut, [...shape, shape[0], shape[1]])}Z"/>`
    })
    .join('')

const streets = (cut: Cutting, kind: StreetKind) => {
  const { width, fill, casing, from } = STREETS[kind]
  if (cut.zoom < from) return ''
  const columns = range(cut.left, cut.side)
  const rows = range(cut.top, cut.side)
  const lines = [
    ...rows.filter(row => kindOf(row) === kind).map(row => columns.map(column => bend(column, row))),
    ...columns.filter(column => kindOf(column) === kind).map(column => rows.map(row => bend(column, row))),
  ]
  const d = lines.map(line => path(cut, line)).join('')
  // Keeps streets visible when zoomed out: a trunk at zoom 9 would be 26 / 128 = 0.2 pixels wide
  // and is drawn with 1.
  const drawn = Math.max(width * cut.scale, cut.zoom < 12 ? 1 : 2)
  const line = (colour: string, thickness: number) =>
    `<path fill="none" stroke="${colour}" stroke-linejoin="round" stroke-width="${thickness.toFixed(1)}" d="${d}"/>`
  // The casing lies below and shows 0.8 pixels on either side. All streets of a kind share one
  // path, so no casing cuts through their crossings.
  return line(casing, drawn + 1.6) + line(fill, drawn)
}

/** One tile of the map as a picture. */
export const tile = (zoom: number, column: number, row: number): string => {
  const scale = 2 ** (zoom - ZOOM)
  const side = SIZE / scale
  const cut = { zoom, scale, side, left: column * side, top: row * side }
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 ${SIZE} ${SIZE}"><rect width="${SIZE}" height="${SIZE}" fill="${COLOURS.land}"/>${blocks(cut)}${streets(cut, 'lane')}${rivers(cut)}${streets(cut, 'main')}${streets(cut, 'trunk')}${lakes(cut)}${labels(cut)}</svg>`
}
