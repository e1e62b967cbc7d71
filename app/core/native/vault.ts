import * as SecureStore from 'expo-secure-store'
import type { Vault } from './types'

/**
 * Some phones break the key of an app for good, as with an update of their system, and whatever needs it fails from
 * then on. For another name `expo-secure-store` makes a new key.
 */
const KEYS = [{}, { keychainService: 'second' }, { keychainService: 'third' }]

export const vault: Vault = {
  async read(name) {
    for (const key of KEYS) {
      const text = await SecureStore.getItemAsync(name, key).catch(() => null)
      if (text !== null) return text
    }
    return null
  },

  async write(name, text) {
    let failure: unknown
    for (const key of KEYS) {
      try {
        return await SecureStore.setItemAsync(name, text, key)
      } catch (error) {
        failure = error
        // An older text would be read in place of the new one.
        await SecureStore.deleteItemAsync(name, key)
      }
    }
    throw failure
  },

  async remove(name) {
    for (const key of KEYS) await SecureStore.deleteItemAsync(name, key)
  },
}
