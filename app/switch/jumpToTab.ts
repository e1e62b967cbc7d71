import { StatusBar } from 'react-native'
import { interfaceGlobals } from '../core/interfaceGlobals'
import { selectTab } from '../shell/navigator'

/** Shows a main tab with the status-bar text that it needs. */
export const jumpToTab = ({ tabName }: { tabName: string }): void => {
  if (!tabName) return
  const { global_StatusBarColor } = interfaceGlobals
  if (tabName === 'MyBusinessCardList') StatusBar.setBarStyle('dark-content')
  else if (tabName === 'MainMine' && global_StatusBarColor) {
    StatusBar.setBarStyle(global_StatusBarColor === 'light' ? 'light-content' : 'dark-content')
  }
  selectTab(tabName)
}
