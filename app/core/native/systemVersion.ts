import { Platform } from 'react-native'

/** The API level of the phone's system. */
export const systemVersion = String(Platform.Version)
