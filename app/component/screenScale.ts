import { screenSize, uprightWidth } from '../core/native/screenSize'

/** Design units: the design is drawn 375 wide; some screens follow a drawing of 1242 × 2208. */
const byShorterSide = (x: number): number => (x * uprightWidth()) / 375

export const w1 = (x: number): number => Math.floor(byShorterSide(x))
export const w2 = byShorterSide
export const fontDisplay = w1
/** The size of a text in a box of design units: it shrinks with the box on narrow phones, and never grows. */
export const fittedFont = (size: number): number => Math.min(size, Math.round(byShorterSide(size)))
/** The width of a cell in rows that wrap. Android reckons a little above 100 % for five equal cells, and wraps the last. */
export const cellWidth = (columns: number) => `${100 / columns - 0.001}%` as const
export const w = (x: number): number => Math.floor((x * screenSize().width) / 1242)
export const h = (x: number): number => Math.floor((x * screenSize().height) / 2208)
