/** Colours of the account's screens that the shared palette lacks. */
export const accountColors = {
  /** The ground of a button that cannot be pressed yet, and the hint in an empty input. */
  disabled: '#D8D8D8',
  /** Thin lines that part the texts of a row. */
  divider: '#D8DCE2',
}
