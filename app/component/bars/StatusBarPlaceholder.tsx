/** Takes no room; screens place it where the bar's height is kept free already. */
export function StatusBarPlaceholder(_: { backgroundColor?: string; isWhite?: boolean }) {
  return null
}
