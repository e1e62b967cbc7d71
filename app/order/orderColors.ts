export const orderColors = {
  /** Lesser buttons, and the steps of an after-sale that are still to come. */
  idle: '#D5D8DC',
}
