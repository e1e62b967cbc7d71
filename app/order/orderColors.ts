export const orderColors = {
  /** Lesser buttons, and the steps of a parcel or an after-sale that are not the present one. */
  idle: '#D5D8DC',
}
