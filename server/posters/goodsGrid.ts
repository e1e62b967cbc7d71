import { type Frame, linesOf, pictureAt, textAt } from './drawing'

export interface PosterGoods {
  title: string
  /** In yuan. */
  price: string
  picture: string
}

const GAP = 20
const TEXTS = 78
/** Width divided by height of a picture that looks best. */
const BEST = 1

/** The number of columns in which the pictures come nearest to squares. */
const columnsFor = (count: number, { width, height }: Frame): number => {
  const misfit = (columns: number) => {
    const rows = Math.ceil(count / columns)
    const picture = (width - GAP * (columns - 1)) / columns / ((height - GAP * (rows - 1)) / rows - TEXTS)
    const gaps = rows * columns - count
    return picture > 0 ? Math.abs(Math.log(picture / BEST)) + gaps * 0.5 : Number.POSITIVE_INFINITY
  }
  const choices = [1, 2, 3, 4].filter(columns => columns <= count)
  return choices.reduce((best, one) => (misfit(one) < misfit(best) ? one : best))
}

/** Goods beside and below each other, so that they fill the frame. */
export const goodsGrid = (goods: PosterGoods[], frame: Frame, accent: string): string => {
  if (!goods.length) return ''
  const columns = columnsFor(goods.length, frame)
  const rows = Math.ceil(goods.length / columns)
  const width = (frame.width - GAP * (columns - 1)) / columns
  const height = (frame.height - GAP * (rows - 1)) / rows
  return goods
    .map(({ title, price, picture }, place) => {
      const x = frame.x + (place % columns) * (width + GAP)
      const y = frame.y + Math.floor(place / columns) * (height + GAP)
      const foot = y + height
      const [line] = linesOf(title, width / 24, 1)
      return `${pictureAt(picture, { x, y, width, height: height - TEXTS }, 16)}
        ${textAt(x, foot - 44, line, { size: 23, color: '#27292B' })}
        ${textAt(x, foot - 10, `¥${price}`, { size: 28, color: accent, weight: 700 })}`
    })
    .join('')
}
