import type { ViewStyle } from 'react-native'

/** The browser paints a cell that changes without painting its neighbours again. */
export const ownLayer = { contain: 'strict', willChange: 'transform' } as ViewStyle
