import { StatusBar } from 'react-native'

/** Height of the system status bar in points. */
export const statusBarHeight = (): number => StatusBar.currentHeight ?? 0
