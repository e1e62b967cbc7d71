import type { ViewStyle } from 'react-native'

/** Only the browser needs a style to paint a cell without its neighbours. */
export const ownLayer: ViewStyle = {}
