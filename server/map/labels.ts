import { cities } from '../places/areas'
import { type Category, knownPlaces } from '../places/known'
import type { Cutting } from './cutting'
import { type Point, project } from './projection'
import { BLOCK, bend, kindOf, streetName } from './streets'
import { waters } from './water'

const COLOURS: Record<Category, string> = {
  美食: '#F08A3C',
  购物: '#E8718D',
  酒店: '#7C83DB',
  写字楼: '#6A93C8',
  小区: '#8A9AAB',
  学校: '#B08A5B',
  医院: '#E2665C',
  公园: '#4FA35B',
  交通: '#3F8AE0',
}

/** Labels reach over the edges of tiles: each tile draws those that begin this near to it. */
const REACH = 140

const places = knownPlaces.map(place => ({
  ...place,
  point: project(place.location.lng, place.location.lat),
}))

const centre = (shape: Point[]): Point => ({
  x: shape.reduce((sum, { x }) => sum + x, 0) / shape.length,
  y: shape.reduce((sum, { y }) => sum + y, 0) / shape.length,
})

const text = (x: number, y: number, content: string, look: string) =>
  `<text x="${x.toFixed(1)}" y="${y.toFixed(1)}" ${look}>${content}</text>`

const HALO = 'paint-order="stroke" stroke="#FFFFFF" stroke-width="3" stroke-linejoin="round"'
const small = `font-size="11" text-anchor="middle" ${HALO}`

/** Streets are named once in six blocks; names of streets that run down stand upright. */
const NAMED = 6

const streetNames = (cut: Cutting, shown: (point: Point) => Point | null) => {
  const names: string[] = []
  const count = Math.ceil(cut.side / BLOCK) + 8
  const [column, row] = [Math.floor(cut.left / BLOCK) - 4, Math.floor(cut.top / BLOCK) - 4]
  for (let i = column; i < column + count; i++) {
    for (let j = row; j < row + count; j++) {
      const across = kindOf(j) !== 'lane' && (i + j) % NAMED === 0 && shown(bend(i + 0.5, j))
      if (across) names.push(text(across.x, across.y + 4, streetName(j, 'across'), `fill="#8C877C" ${small}`))
      const down = kindOf(i) !== 'lane' && (i + j) % NAMED === 2 && shown(bend(i, j + 0.5))
      if (!down) continue
      const letters = [...streetName(i, 'down')]
      for (const [n, letter] of letters.entries()) {
        names.push(
          text(down.x, down.y + (n - letters.length / 2) * 12 + 10, letter, `fill="#8C877C" ${small}`),
        )
      }
    }
  }
  return names
}

export const labels = (cut: Cutting): string => {
  const shown = ({ x, y }: Point): Point | null => {
    const point = { x: (x - cut.left) * cut.scale, y: (y - cut.top) * cut.scale }
    const near = (value: number) => value > -REACH && value < 256 + REACH
    return near(point.x) && near(point.y) ? point : null
  }
  const drawn: string[] = []
  if (cut.zoom > 14) drawn.push(...streetNames(cut, shown))
  if (cut.zoom > 12) {
    for (const { name, shape, width } of waters) {
      const point = shown(width ? shape[Math.floor(shape.length / 2)] : centre(shape))
      if (point) drawn.push(text(point.x, point.y, name, `fill="#5E9CC9" font-style="italic" ${small}`))
    }
  }
  if (cut.zoom > 14) {
    for (const { title, category, point } of places) {
      const dot = shown(point)
      if (!dot) continue
      const colour = COLOURS[category]
      drawn.push(
        `<circle cx="${dot.x.toFixed(1)}" cy="${dot.y.toFixed(1)}" r="5" fill="${colour}" stroke="#FFFFFF" stroke-width="1.5"/>`,
      )
      if (cut.zoom > 15) drawn.push(text(dot.x, dot.y + 18, title, `fill="${colour}" ${small}`))
    }
  }
  if (cut.zoom < 14) {
    for (const { name, lng, lat } of cities) {
      const point = shown(project(lng, lat))
      if (point)
        drawn.push(
          text(
            point.x,
            point.y,
            name,
            `fill="#5B5F66" font-size="15" font-weight="600" text-anchor="middle" ${HALO}`,
          ),
        )
    }
  }
  return `<g font-family="sans-serif">${drawn.join('')}</g>`
}
