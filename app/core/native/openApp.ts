import { Linking } from 'react-native'
import type { OpenApp } from './types'

export const openApp: OpenApp = address =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  )
