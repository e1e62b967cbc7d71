import {
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  PermissionStatus,
  requestForegroundPermissionsAsync,
} from 'expo-location'
import type { Locator } from './types'

/** A position of the last minute is good enough. */
const RECENT = { maxAge: 60_000 }

export const locator: Locator = {
  async allowed() {
    const { granted, android } = await requestForegroundPermissionsAsync()
    return granted && android?.accuracy !== 'coarse'
  },
  async position() {
    const { status } = await getForegroundPermissionsAsync()
    // Whoever has refused is not asked again by a map that looks for him every few seconds.
    if (status === PermissionStatus.UNDETERMINED) await requestForegroundPermissionsAsync()
    const { coords } = (await getLastKnownPositionAsync(RECENT)) ?? (await getCurrentPositionAsync())
    return { longitude: coords.longitude, latitude: coords.latitude }
  },
}
