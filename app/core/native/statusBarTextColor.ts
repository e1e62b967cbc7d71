import { StatusBar, type StatusBarStyle } from 'react-native'
import { hostModule } from './hostModule'
import { statusBarHeight } from './insets'
import { systemVersion } from './systemVersion'

/** The host application's status bar. Screens keep clear of it with `statusBarHeight`, which needs no host. */
export const StatusBarTextColor = hostModule('StatusBarTextColor', {
  BAR_HEIGHT: statusBarHeight(),
  VERSION: systemVersion,
  changeStatusBarTextColor: (style: StatusBarStyle): void => StatusBar.setBarStyle(style),
})
