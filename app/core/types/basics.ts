/** A yes or no, as the services write it. */
export type Flag = 0 | 1

/** Epoch milliseconds. */
export type Time = number
