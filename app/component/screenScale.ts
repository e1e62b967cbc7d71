import { screenSize } from '../core/native/screenSize'

/** Design units: the design is drawn 375 wide; some screens follow a drawing of 1242 × 2208. */
const byShorterSide = (x: number): number => {
  const { width, height } = screenSize()
  return (x * Math.min(width, height)) / 375
}

export const w1 = (x: number): number => Math.floor(byShorterSide(x))
export const w2 = byShorterSide
export const fontDisplay = w1
export const w = (x: number): number => Math.floor((x * screenSize().width) / 1242)
export const h = (x: number): number => Math.floor((x * screenSize().height) / 2208)
