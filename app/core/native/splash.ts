import * as SplashScreen from 'expo-splash-screen'

/** Takes away the picture that the phone shows while the client starts. */
export const hideSplash = (): void => {
  SplashScreen.hideAsync().catch(() => undefined)
}
