import { Directory, File, Paths } from 'expo-file-system'
import { downloadAsync } from 'expo-file-system/legacy'
import { shareAsync } from 'expo-sharing'
import type { Files } from './types'

/** The phone may clear them when it runs short of room; all can be fetched again. */
const place = (folder: string) => new Directory(Paths.cache, folder)

export const files: Files = {
  /** The older call is the one that tells the status. */
  async download(address, folder, name) {
    place(folder).create({ intermediates: true, idempotent: true })
    const target = new File(place(folder), name)
    const { status } = await downloadAsync(address, target.uri)
    if (status !== 200 && target.exists) target.delete()
    return { status, uri: target.uri }
  },
  find(folder, name) {
    const file = new File(place(folder), name)
    return file.exists ? file.uri : ''
  },
  size: async uri => new File(uri).size,
  async clear() {
    for (const entry of Paths.cache.list()) entry.delete()
  },
  handOver: uri => shareAsync(uri),
}
