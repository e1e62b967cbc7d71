import { Asset, AssetField, MediaType, Query } from 'expo-media-library'
import type { Album } from './types'

export const album: Album = {
  async save(uri) {
    await Asset.create(uri)
  },

  async newestVideo() {
    const [newest] = await new Query()
      .eq(AssetField.MEDIA_TYPE, MediaType.VIDEO)
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .limit(1)
      .exe()
    return newest ? newest.getUri() : null
  },
}
