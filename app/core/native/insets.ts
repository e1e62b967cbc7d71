import { StatusBar } from 'react-native'
import { type EdgeInsets, initialWindowMetrics } from 'react-native-safe-area-context'

/** What the system's bars cover. Both constants are missing when the client starts before its window is laid out. */
let insets = { top: StatusBar.currentHeight ?? 0, bottom: initialWindowMetrics?.insets.bottom ?? 0 }

/** Takes over what the window tells once it stands, and later when the user changes the system's navigation. */
export const keepInsets = ({ top, bottom }: EdgeInsets): void => {
  insets = { top: top || insets.top, bottom }
}

/** Whether the system draws its status bar over the page. */
export const hasStatusBar = true

/** Height of the system status bar in points. */
export const statusBarHeight = (): number => insets.top

/** Height of the system's own strip at the bottom, under which the app is drawn too. */
export const iphoneBottomHeight = (): number => insets.bottom
