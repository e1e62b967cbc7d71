/** Points that a finger may move during a tap. Android's lists and buttons allow as many, and it tells of each. */
export const TAP_SLOP = 8
