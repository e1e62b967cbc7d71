import { lockAsync, OrientationLock } from 'expo-screen-orientation'
import { Dimensions } from 'react-native'
import type { Orientation } from './types'

/** Milliseconds in which a screen has turned, if it turns. */
const TURN = 700

const isWide = () => {
  const { width, height } = Dimensions.get('window')
  return width > height
}

/** Android turns neither a large display nor a half of a divided one, and does not say so. */
const hasTurned = () =>
  new Promise<boolean>(done => {
    const end = () => {
      turning.remove()
      clearTimeout(timer)
      done(isWide())
    }
    const turning = Dimensions.addEventListener('change', () => isWide() && end())
    const timer = setTimeout(end, TURN)
  })

export const orientation: Orientation = {
  async landscape() {
    await lockAsync(OrientationLock.LANDSCAPE_RIGHT)
    return isWide() || hasTurned()
  },
  portrait: () => lockAsync(OrientationLock.PORTRAIT_UP),
}
