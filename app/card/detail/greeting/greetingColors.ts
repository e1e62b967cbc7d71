/** The colours of greeting cards. */
export const greetingColors = {
  ground: '#9C1317',
  frame: '#FFD45A',
  paper: '#FFFBF2',
  /** The ground of the row of buttons. */
  buttons: '#00000040',
}
