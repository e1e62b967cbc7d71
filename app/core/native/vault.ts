import * as SecureStore from 'expo-secure-store'
import type { Vault } from './types'

export const vault: Vault = {
  read: key => SecureStore.getItemAsync(key),
  write: (key, text) => SecureStore.setItemAsync(key, text),
  remove: key => SecureStore.deleteItemAsync(key),
}
