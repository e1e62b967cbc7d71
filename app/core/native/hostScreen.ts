import { reloadAppAsync } from 'expo'
import { BackHandler, Dimensions } from 'react-native'
import { storage } from '../storage'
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
    const { width, height, scale } = Dimensions.get('screen')
    // The client may start, or start anew, while the phone is held sideways.
    const pixels = Math.min(width, height) * scale
    callback({ widthPixels: pixels, widthScreen: pixels })
  },
})

/** From then on a video goes on while a call rings: `expo-video` still tells the client that has gone. */
export const restartClient = async (): Promise<void> => {
  await storage.rest()
  await reloadAppAsync('the display has changed')
}
