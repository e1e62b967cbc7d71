const MOST_DIGITS = 21

/** A random number of that many digits, beginning with 1. */
export const keyNumber = (digits: number): number | undefined =>
  digits > MOST_DIGITS ? undefined : Math.floor((Math.random() + 1) * 10 ** (digits - 1))
