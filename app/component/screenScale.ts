import { screenSize } from '../core/native/screenSize'

/** Design units: the design is drawn 375 wide; some screens follow a drawing of 1242 × 2208. */
const byShorterSide = (x: number): number => {
  const { width, height } = screenSize()
  shorterSide = Math.min(shorterSide, width, height)
  return (x * shorterSide) / 375
}

/** A foldable that is opened keeps its measures: style sheets and the heights of lists were computed with them. */
let shorterSide = Number.POSITIVE_INFINITY

export const w1 = (x: number): number => Math.floor(byShorterSide(x))
export const w2 = byShorterSide
export const fontDisplay = w1
/** The size of a text in a box of design units: it shrinks with the box on narrow phones, and never grows. */
export const fittedFont = (size: number): number => Math.min(size, Math.round(byShorterSide(size)))
export const w = (x: number): number => Math.floor((x * screenSize().width) / 1242)
export const h = (x: number): number => Math.floor((x * screenSize().height) / 2208)
