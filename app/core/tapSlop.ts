/** Points that a finger may move during a tap: Android reports the smallest move, and its own buttons allow as many. */
export const TAP_SLOP = 8
