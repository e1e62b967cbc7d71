import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'

/** Keeps the picture that the phone shows while the client starts. By itself it would go before a screen is drawn. */
export const keepSplash = (): void => {
  preventAutoHideAsync().catch(() => undefined)
}

export const hideSplash = (): void => {
  hideAsync().catch(() => undefined)
}
