/** The gold of brands, and the light blue of the other enterprises. */
export const homeColors = { gold: '#F1DCAF', sky: '#CBE9FF' }
