import type { ViewStyle } from 'react-native'

/** The phone keeps views apart by itself. */
export const ownLayer: ViewStyle = {}
