import type { Point } from './projection'

/**
 * The streets of every town: a grid bent by slow waves. A street has an index, and its kind follows from
 * it; the same index gives the same street on every tile and in every address.
 */
export const BLOCK = 110
const MAIN = 3
const TRUNK = 12

export type StreetKind = 'trunk' | 'main' | 'lane'

export const kindOf = (index: number): StreetKind => {
  if (index % TRUNK === 0) return 'trunk'
  return index % MAIN === 0 ? 'main' : 'lane'
}

/** From the even grid, in blocks, to the map. */
export const bend = (column: number, row: number): Point => {
  const x = column * BLOCK
  const y = row * BLOCK
  return {
    x: x + 30 * Math.sin(y / 560 + x / 2300) + 12 * Math.sin(y / 190 + 1),
    y: y + 28 * Math.sin(x / 640 + 1.3) + 11 * Math.sin(x / 230 + y / 1500),
  }
}

const ACROSS = '文澜 学院 解放 凤起 庆春 清泰 望江 体育场 环城北 天目 秋水 滨河 金桥 和平 朝晖 松风'.split(
  ' ',
)
const DOWN = '中山 建国 南山 湖滨 延安 古墩 莫干 保俶 教工 丰潭 新华 东新 长虹 人民 青年 桂花'.split(' ')

/** Lanes have no name. */
export const streetName = (index: number, direction: 'across' | 'down'): string => {
  const names = direction === 'across' ? ACROSS : DOWN
  return `${names[(index / MAIN) % names.length]}${kindOf(index) === 'trunk' ? '大道' : '路'}`
}

/** A number between 0 and 1 that belongs to a place of the grid for ever. */
export const chance = (column: number, row: number, purpose = 0): number => {
  const value = Math.sin(column * 127.1 + row * 311.7 + purpose * 74.7) * 43758.5453
  return value - Math.floor(value)
}
