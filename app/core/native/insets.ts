import { StatusBar } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

/** Height of the system status bar in points. */
export const statusBarHeight = (): number => StatusBar.currentHeight ?? 0

/** Height of the system's own strip at the bottom, under which the app is drawn too. */
export const iphoneBottomHeight = (): number => initialWindowMetrics?.insets.bottom ?? 0
