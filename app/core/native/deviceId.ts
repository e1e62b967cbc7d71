import { getAndroidId } from 'expo-application'
import { d } from '../state'

/** Names this phone to the platform. It stays when the app is installed again. */
export const deviceId = (): string => getAndroidId() || d.uniqueId
