import type { Tag } from '../../core/types/basics'
import { w1 } from '../screenScale'

/** The height of a section: its header, rows of two cells with gaps, the space below, and the divider. */
export const sectionHeight = (cells: number): number => {
  const rows = Math.ceil(cells / 2)
  return w1(41) + w1(44) * rows + w1(8) * (rows - 1) + w1(11) + 1
}

/** Where the section of each main industry starts; the last entry is the height of all. */
export const sectionOffsets = (mains: Tag[]): number[] => {
  const offsets = [0]
  for (const { subs } of mains) if (subs?.length) offsets.push(offsets.at(-1)! + sectionHeight(subs.length))
  return offsets
}

/** The section at a scroll position. Half a point is allowed for, because screens round positions. */
export const sectionAt = (offsets: number[], y: number): number =>
  Math.max(
    0,
    offsets.slice(0, -1).findLastIndex(offset => offset <= y + 0.5),
  )
