import { saveAs } from './saveAs.web'
import type { Files } from './types'

/** A page has no folders: what it downloads stays in its memory. */
const kept = new Map<string, string>()

/** Milliseconds in which a browser may still read a file that it saves for the user. */
const READING = 60_000

const discard = (uri: string) => void setTimeout(() => URL.revokeObjectURL(uri), READING)

const unlink = (folder: string, name: string) => {
  const place = `${folder}/${name}`
  if (kept.has(place)) discard(kept.get(place)!)
  kept.delete(place)
}

const keep = (folder: string, name: string, content: Blob) => {
  unlink(folder, name)
  const uri = URL.createObjectURL(content)
  kept.set(`${folder}/${name}`, uri)
  return uri
}

export const files: Files = {
  async download(address, folder, name) {
    const response = await fetch(address)
    if (response.status !== 200) return { status: response.status, uri: '' }
    return { status: 200, uri: keep(folder, name, await response.blob()) }
  },
  find: (folder, name) => kept.get(`${folder}/${name}`) ?? '',
  mkdir: () => undefined,
  unlink,
  discard,
  createFile: (folder, name, text) => keep(folder, name, new Blob([text])),
  cp: async (uri, folder, name) => keep(folder, name, await (await fetch(uri)).blob()),
  keep: async uri => uri,
  forget: () => false,
  size: async uri => (await (await fetch(uri)).blob()).size,
  async read(uri) {
    const file = await (await fetch(uri)).blob()
    return new Promise((done, fail) => {
      const reader = new FileReader()
      reader.onload = () => done(String(reader.result).split(',')[1])
      reader.onerror = fail
      reader.readAsDataURL(file)
    })
  },
  async clear() {
    for (const uri of kept.values()) URL.revokeObjectURL(uri)
    kept.clear()
  },
  handOver: async (uri, name) => saveAs(uri, name),
}
