import { closeSync, openSync, readFileSync, readSync } from 'node:fs'

const FILE = require.resolve('@iconify-json/fluent-emoji/icons.json')
const ENTRY = Buffer.from('\n\t\t"')
const LONGEST = 256 * 1024
/** The inner shadows take half-covered pixels for full ones, which frays the edges of large drawings. */
const HARD_EDGE = '0 0 0 127 0'
const SOFT_EDGE = '0 0 0 1 0'

/** Where each icon begins: the set has a hundred megabytes, far too many to parse for a few icons. */
const findAll = (): Map<string, number> => {
  const text = readFileSync(FILE)
  const places = new Map<string, number>()
  for (let at = text.indexOf(ENTRY); at >= 0; at = text.indexOf(ENTRY, at + 1)) {
    const start = at + ENTRY.length
    places.set(text.toString('latin1', start, text.indexOf('"', start)), start)
  }
  return places
}

let places: Map<string, number> | undefined
const bodies = new Map<string, string | null>()

const read = (name: string): string | null => {
  places ??= findAll()
  const place = places.get(name)
  if (place === undefined) return null
  const file = openSync(FILE, 'r')
  const slice = Buffer.alloc(LONGEST)
  readSync(file, slice, 0, LONGEST, place)
  closeSync(file)
  const body = /"body": (".*"),?\n/.exec(slice.toString('utf8'))
  return body && JSON.parse(body[1]).replaceAll(HARD_EDGE, SOFT_EDGE)
}

/** The drawing of an icon, 32 units wide and high, or null when the set does not hold it. */
export const icon = (name: string): string | null => {
  if (!bodies.has(name)) bodies.set(name, read(name))
  return bodies.get(name)!
}
