import { fen2yuan } from './money'

/** Keeps the digits of a typed number, and one point. */
export const checkNumber = (value: unknown): string => {
  const [whole, ...rest] = String(value)
    .replace(/[^\d.]/g, '')
    .replace(/^\./, '')
    .split('.')
  return rest.length ? `${whole}.${rest.join('')}` : whole
}

/** Two amounts in fen as yuan; one where they are equal. */
export const priceRange = (min?: number, max = min, between = ' - '): string =>
  min === max ? fen2yuan(min) : fen2yuan(min) + between + fen2yuan(max)

/** The range of the prices of SKUs, of which there is at least one. */
export const getMaxAndMin = (skus: { price: number }[]): string => {
  const prices = skus.map(sku => sku.price)
  return priceRange(Math.min(...prices), Math.max(...prices), '-')
}

/** A minimum in which a 0 counts as unset, and gives way to the next value. */
export const runningMin = (values: number[]): number =>
  values.reduce((min, value) => (min === 0 || value < min ? value : min), 0)
