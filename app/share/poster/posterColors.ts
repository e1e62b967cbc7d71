/** Colours of the posters, and of the screens on which they are made. */
export const posterColors = {
  desk: '#EBEDF1',
  /** In place of a poster that is being made, or has failed. */
  blank: '#3B4048',
  retry: '#8FB4FF',
  busy: '#000000B3',
  dash: '#C6CAD0',
  /** The dark screen that shows a printed poster. */
  print: '#1C1F26',
  printNote: '#9AA1AC',
  goodsPrice: '#FE2130',
  goodsText: '#323232',
  liveGround: '#F0F0F0CC',
  livePurple: '#6030D1',
}
