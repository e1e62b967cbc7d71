import { Asset } from 'expo-media-library'
import type { Album } from './types'

export const album: Album = {
  async save(uri) {
    await Asset.create(uri)
  },
}
