import { saveAs } from './saveAs.web'
import type { Album } from './types'

export const album: Album = { save: async (uri, name) => saveAs(uri, name), newestVideo: async () => null }
