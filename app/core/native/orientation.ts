import { lockAsync, OrientationLock } from 'expo-screen-orientation'
import type { Orientation } from './types'

export const orientation: Orientation = {
  async landscape() {
    await lockAsync(OrientationLock.LANDSCAPE_RIGHT)
    return true
  },
  portrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
}
