/** The map of a chain is dark, its stores are gold. */
export const pointsColors = {
  ground: '#33393E',
  country: '#59626B',
  store: '#F0CE8E',
  marker: '#000000A6',
  heading: '#FFE9BE',
  tile: '#FFFFFF12',
  tileLabel: '#FFFFFFB3',
  industry: '#10334E',
  storeFoot: '#D8DCF0',
  storeTag: '#333333',
  address: '#346287',
}

const goldColors = { from: '#3A3122', to: '#14110C', accent: '#F0CE8E' }
const templateColors: Record<string, typeof goldColors | undefined> = {
  card_51: { from: '#2F2C6B', to: '#11102B', accent: '#B4B2FF' },
  card_52: { from: '#4A2E2E', to: '#1A1010', accent: '#F4BFB0' },
}

/** The colours of the chain's figures follow the template of the card from which the map was opened. */
export const getPointsConfig = (styleId = '') => templateColors[styleId] ?? goldColors
