/** What lies over the gradient of a card's tile. */
export const tileColors = {
  tag: '#00000040',
  strip: '#0101014D',
  stripTag: '#FFFFFF22',
  obstacle: '#212121A3',
}
