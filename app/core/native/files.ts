import { Directory, File, Paths } from 'expo-file-system'
import { downloadAsync } from 'expo-file-system/legacy'
import { shareAsync } from 'expo-sharing'
import type { Files } from './types'

/** Folders lie in the phone's cache. The system may clear it: every file in it can be downloaded again. */
const place = (folder: string) => new Directory(Paths.cache, folder)

const mkdir = (folder: string) => place(folder).create({ intermediates: true, idempotent: true })

const unlink = (folder: string, name: string) => {
  const file = new File(place(folder), name)
  if (file.exists) file.delete()
}

export const files: Files = {
  /** Only the older `downloadAsync` tells the status. */
  async download(address, folder, name) {
    mkdir(folder)
    const target = new File(place(folder), name)
    const { status } = await downloadAsync(address, target.uri)
    if (status !== 200 && target.exists) target.delete()
    return { status, uri: target.uri }
  },
  find(folder, name) {
    const file = new File(place(folder), name)
    return file.exists ? file.uri : ''
  },
  mkdir,
  unlink,
  createFile(folder, name, text) {
    mkdir(folder)
    const file = new File(place(folder), name)
    file.create({ overwrite: true })
    file.write(text)
    return file.uri
  },
  async cp(uri, folder, name) {
    const copy = new File(place(folder), name)
    if (copy.uri === uri) return uri
    mkdir(folder)
    unlink(folder, name)
    await new File(uri).copy(copy)
    return copy.uri
  },
  size: async uri => new File(uri).size,
  async clear() {
    for (const entry of Paths.cache.list()) entry.delete()
  },
  handOver: uri => shareAsync(uri),
}
