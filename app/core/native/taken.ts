import { Directory, File, Paths } from 'expo-file-system'
import { storage } from '../storage'
import { DAY } from '../utils/dates'
import { isVideo } from '../utils/mediaAddress'
import { permissions } from './permissions'
import type { PickedMedia, Taken } from './types'

/** When the camera was opened; kept until it has answered. */
const SINCE = 'cameraSince'

/** Where the camera writes, and `expo-image-picker` puts its copies. */
const folder = () => new Directory(Paths.cache, 'ImagePicker')

/** Bytes of a minute's film, which is the longest that most forms take, and of the copy that `expo-image-picker` makes. */
const FILM = 300e6

/**
 * Where the libraries leave what was chosen, taken or packed. Android empties the cache only once the phone is nearly
 * full, and each film that was uploaded would stay until then.
 */
const LEFTOVERS = ['ImagePicker', 'ImageManipulator', 'Camera']

/** Milliseconds after which no message that was cut off in the middle of its upload needs its file any more. */
const OLD = 7 * DAY

const photos = new Set<string>()

const toAlbum = async (uri: string) => {
  const { album } = await import('./album')
  await permissions.ask(['album'])
  await album.save(uri, '')
}

const save = (uri: string) => toAlbum(uri).catch(error => console.warn(`saving to the album: ${error}`))

/** The files that camera and picker have written since then. */
export const writtenSince = (time: number): File[] => {
  const files = folder().exists ? folder().list() : []
  return files.filter(
    (file): file is File => file instanceof File && file.size > 0 && (file.modificationTime ?? 0) >= time,
  )
}

/** Runs what opens the phone's camera. A film goes to the album at once, because nobody films the same again. */
export const taking = async (open: () => Promise<PickedMedia[] | null>): Promise<PickedMedia[] | null> => {
  await new Promise(done => storage.setItem(SINCE, String(Date.now()), done))
  const items = await open().finally(() => storage.removeItem(SINCE))
  for (const { uri } of items ?? []) {
    if (isVideo(uri)) save(uri)
    else photos.add(uri)
  }
  return items
}

export const taken: Taken = {
  fitsFilm() {
    try {
      // 0 where the phone does not tell.
      return (Paths.availableDiskSpace || FILM) >= FILM
    } catch {
      return true
    }
  },
  async keep(uri) {
    if (photos.delete(uri)) await save(uri)
  },
  async rescue() {
    const since = Number(await storage.get(SINCE))
    if (!since) return false
    storage.removeItem(SINCE)
    const lost = writtenSince(since)
    for (const { uri } of lost) await toAlbum(uri)
    return lost.length > 0
  },
  tidy() {
    const limit = Date.now() - OLD
    for (const name of LEFTOVERS) {
      const place = new Directory(Paths.cache, name)
      for (const file of place.exists ? place.list() : [])
        if (file instanceof File && (file.modificationTime ?? limit) < limit) file.delete()
    }
  },
}
