import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location'
import type { Locator } from './types'

export const locator: Locator = {
  async allowed() {
    const { granted, android } = await requestForegroundPermissionsAsync()
    return granted && android?.accuracy !== 'coarse'
  },
  async position() {
    const { coords } = await getCurrentPositionAsync()
    return { longitude: coords.longitude, latitude: coords.latitude }
  },
}
