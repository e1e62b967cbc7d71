import { Directory, File, Paths } from 'expo-file-system'
import { shareAsync } from 'expo-sharing'
import type { Files } from './types'

/** Folders lie in the phone's cache. The system may clear it: every file in it can be downloaded again. */
const place = (folder: string) => new Directory(Paths.cache, folder)

const mkdir = (folder: string) => place(folder).create({ intermediates: true, idempotent: true })

/** Where files lie that exist on this phone alone. Neither the system nor `clear` empties it. */
const keptFiles = () => new Directory(Paths.document, 'kept')

const remove = (file: File) => {
  if (file.exists) file.delete()
}

const unlink = (folder: string, name: string) => remove(new File(place(folder), name))

/** Java refuses an address with blanks, brackets or a bare "%", as the platform may have stored it. */
const encoded = (address: string) =>
  address.replace(/%(?![\da-f]{2})|[\s"<>[\\\]^`{|}]/gi, encodeURIComponent)

/** `expo-file-system` downloads what reports no progress on the one thread that serves the calls of all others too. */
const onProgress = () => undefined

export const files: Files = {
  async download(address, folder, name) {
    mkdir(folder)
    const target = new File(place(folder), name)
    try {
      await File.downloadFileAsync(encoded(address), target, { idempotent: true, onProgress })
      return { status: 200, uri: target.uri }
    } catch (error) {
      unlink(folder, name)
      // `expo-file-system` names the status only in the text of its error.
      const [, status] = /response has status: (\d+)/.exec(String(error)) ?? []
      if (!status) throw error
      return { status: Number(status), uri: '' }
    }
  },
  find(folder, name) {
    const file = new File(place(folder), name)
    return file.exists ? file.uri : ''
  },
  mkdir,
  unlink,
  discard: uri => remove(new File(uri)),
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
  async keep(uri) {
    if (!uri.startsWith(Paths.cache.uri)) return uri
    const folder = keptFiles()
    const file = new File(uri)
    try {
      folder.create({ intermediates: true, idempotent: true })
      await file.move(folder)
      return file.uri
    } catch (error) {
      console.warn(`keeping a file: ${error}`)
      return uri
    }
  },
  forget(uri) {
    const folder = keptFiles()
    if (uri && !uri.startsWith(folder.uri)) return false
    try {
      const entry = uri ? new File(uri) : folder
      if (entry.exists) entry.delete()
    } catch (error) {
      console.warn(`deleting a file: ${error}`)
    }
    return true
  },
  size: async uri => new File(uri).size,
  read: uri => new File(uri).base64(),
  async clear() {
    for (const entry of Paths.cache.list()) entry.delete()
  },
  handOver: uri => shareAsync(uri),
}
