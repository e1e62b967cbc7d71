export type Numeric = number | string | null | undefined

const FULL_WIDTH = /[\uff01-\uff5e]/g
const FULL_WIDTH_SHIFT = 0xfee0
const GROUPED = /^[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/

/** Full-width digits and signs, as Chinese keyboards write them, become the usual ones. */
export const halfWidth = (text: string): string =>
  text.replace(FULL_WIDTH, sign => String.fromCharCode(sign.charCodeAt(0) - FULL_WIDTH_SHIFT))

/**
 * A typed number in plain digits: full-width ones, the stop 。 and grouping commas are read as what they mean.
 * Whatever else was typed stays, so that the checks refuse it.
 */
export const plainNumber = (text: string): string => {
  const plain = halfWidth(text).trim().replace(/[。｡]/, '.')
  return GROUPED.test(plain) ? plain.replaceAll(',', '') : plain
}

/** The value as a number, also as people type it; 0 for what is none. */
export const number = (value: Numeric): number =>
  Number(typeof value === 'string' ? plainNumber(value) : value) || 0

export const integer = (value: Numeric): number => Math.trunc(number(value))

export const sum = (amounts: (number | undefined)[]): number =>
  amounts.reduce<number>((all, amount) => all + (amount ?? 0), 0)

export const radians = (degrees: number): number => (degrees * Math.PI) / 180
