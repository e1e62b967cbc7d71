import { Dimensions } from 'react-native'

/** Design units: the design is drawn 375 wide; some screens follow a drawing of 1242 × 2208. */
const screen = () => Dimensions.get('window')
const shorter = () => Math.min(screen().width, screen().height)

export const w1 = (x: number): number => Math.floor((x * shorter()) / 375)
export const w2 = (x: number): number => (x * shorter()) / 375
export const fontDisplay = w1
export const w = (x: number): number => Math.floor((x * screen().width) / 1242)
export const h = (x: number): number => Math.floor((x * screen().height) / 2208)
