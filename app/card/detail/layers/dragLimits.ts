/** The button's distance from the bottom after a step of the finger; null when that would leave the screen. */
export const draggedTo = (bottom: number, step: number, highest: number): number | null => {
  const next = bottom - step
  return next < 0 || next > highest ? null : next
}
