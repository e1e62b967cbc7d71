/** Renders nothing. It can stand beside a `StatusBarView`, which keeps the height of the status bar free. */
export function StatusBarPlaceholder(_: { backgroundColor?: string; isWhite?: boolean }) {
  return null
}
