import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen'
import { systemVersion } from './systemVersion'

/** Keeps the picture that the phone shows while the client starts. By itself it would go before a screen is drawn. */
export const keepSplash = (): void => {
  preventAutoHideAsync().catch(() => undefined)
}

/** The API levels of Android 12 and 13. */
const FORGETFUL = ['31', '32', '33']

export const hideSplash = (): void => {
  // When the app is left while the picture shows, `expo-splash-screen` forgets there to remove it, and it would cover
  // the client for good. This makes it remember. Our own activity has no need of it, since the system removes the
  // picture there, but that of a host application may.
  if (FORGETFUL.includes(systemVersion)) setOptions({})
  hideAsync().catch(() => undefined)
}
