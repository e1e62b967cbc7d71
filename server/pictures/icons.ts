import { closeSync, openSync, readSync } from 'node:fs'
import { version } from '@iconify-json/fluent-emoji/package.json'
import { readCached, writeCached } from '../core/cache'

const FILE = require.resolve('@iconify-json/fluent-emoji/icons.json')
const ENTRY = /\n\t\t"([\w-]+)": \{/g
/** No icon is longer. */
const SLICE = 256 * 1024
/** Slices overlap by more than a name is long, so that none is cut in two. */
const OVERLAP = 256

const sliceAt = (place: number): string => {
  const file = openSync(FILE, 'r')
  const slice = Buffer.allocUnsafe(SLICE)
  const length = readSync(file, slice, 0, SLICE, place)
  closeSync(file)
  return slice.toString('latin1', 0, length)
}

/** Where each icon begins. The set has a hundred megabytes, so it is looked through once for each version. */
const findAll = (): Map<string, number> => {
  const name = `icon-places-${version}.json`
  const kept = readCached(name)
  if (kept) return new Map(JSON.parse(kept.toString()))
  const places = new Map<string, number>()
  for (let from = 0, text = sliceAt(0); text; from += SLICE - OVERLAP, text = sliceAt(from)) {
    for (const entry of text.matchAll(ENTRY)) places.set(entry[1], from + entry.index)
  }
  writeCached(name, JSON.stringify([...places]))
  return places
}

/**
 * Mends the icons' inner shadows. They take half-covered pixels for full ones, which frays the edges of large
 * drawings; and they subtract one layer from another, which stops the renderer where rounding has made the
 * layers differ in size. Cutting one out of the other looks the same.
 */
const mended = (body: string) =>
  body
    .replaceAll('0 0 0 127 0', '0 0 0 1 0')
    .replaceAll(
      '/><feComposite in2="hardAlpha" k2="-1" k3="1" operator="arithmetic"/>',
      ' result="moved"/><feComposite in="hardAlpha" in2="moved" operator="out"/>',
    )

let places: Map<string, number> | undefined
const bodies = new Map<string, string>()

/** The drawing of an icon, 32 units wide and high, or null when the set does not hold it. */
export const icon = (name: string): string | null => {
  places ??= findAll()
  const place = places.get(name)
  if (place !== undefined && !bodies.has(name)) {
    const body = /^[^}]*?"body": (".*"),?\n/.exec(sliceAt(place))
    if (body) bodies.set(name, mended(JSON.parse(body[1])))
  }
  return bodies.get(name) ?? null
}
