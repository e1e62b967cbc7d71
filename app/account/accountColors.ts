/** Colours of the account's screens that the shared palette lacks. */
export const accountColors = {
  /** The ground of a button that cannot be pressed yet, and the hint in an empty input. */
  disabled: '#D8D8D8',
  /** Short lines between words. */
  divider: '#D8DCE2',
}
