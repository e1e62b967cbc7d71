import { reloadAppAsync } from 'expo'
import { BackHandler, Dimensions } from 'react-native'
import { hostModule } from './hostModule'

export interface DisplayMetrics {
  /** Pixels. */
  widthPixels?: number
  widthScreen?: number
}

export interface HostScreen {
  /** Sends the app to the background without ending it. */
  backHome(): void
  getDefaultDisplayDensity(callback: (metrics: DisplayMetrics) => void): void
}

export const hostScreen = hostModule<HostScreen>('AppScreenUtils', {
  backHome: () => BackHandler.exitApp(),
  getDefaultDisplayDensity(callback) {
    const { width, scale } = Dimensions.get('screen')
    callback({ widthPixels: width * scale, widthScreen: width * scale })
  },
})

export const restartClient = (): void => {
  reloadAppAsync('the display has changed')
}
