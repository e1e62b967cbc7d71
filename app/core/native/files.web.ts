import { saveAs } from './saveAs.web'
import type { Files } from './types'

/** A page has no folders: what it downloads stays in its memory. */
const kept = new Map<string, string>()

export const files: Files = {
  async download(address, folder, name) {
    const response = await fetch(address)
    if (response.status !== 200) return { status: response.status, uri: '' }
    const uri = URL.createObjectURL(await response.blob())
    const place = `${folder}/${name}`
    if (kept.has(place)) URL.revokeObjectURL(kept.get(place)!)
    kept.set(place, uri)
    return { status: 200, uri }
  },
  find: (folder, name) => kept.get(`${folder}/${name}`) ?? '',
  size: async uri => (await (await fetch(uri)).blob()).size,
  async clear() {
    for (const uri of kept.values()) URL.revokeObjectURL(uri)
    kept.clear()
  },
  handOver: async (uri, name) => saveAs(uri, name),
}
