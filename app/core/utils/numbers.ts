export type Numeric = number | string | null | undefined

/** The value as a number; 0 for what is none. */
export const number = (value: Numeric): number => Number(value) || 0

export const integer = (value: Numeric): number => Math.trunc(number(value))

export const sum = (amounts: (number | undefined)[]): number =>
  amounts.reduce<number>((all, amount) => all + (amount ?? 0), 0)

export const radians = (degrees: number): number => (degrees * Math.PI) / 180
