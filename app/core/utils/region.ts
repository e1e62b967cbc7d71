import type { Region } from '../types/address'
import type { AreaNode } from '../types/places'

const LEVELS = [
  ['provinceName', 'provinceCode'],
  ['cityName', 'cityCode'],
  ['areaName', 'areaCode'],
] as const

export const NO_REGION: Region = {
  provinceName: '',
  provinceCode: '',
  cityName: '',
  cityCode: '',
  areaName: '',
  areaCode: '',
}

/** The region as one line. */
export const regionLine = ({ provinceName, cityName, areaName }: Partial<Region>): string =>
  [provinceName, cityName, areaName].join('')

/** The region of a path from the area picker; levels that the path does not reach are empty. */
export const regionOfPath = (path: Partial<AreaNode>[]): Region => {
  const region = { ...NO_REGION }
  LEVELS.forEach(([name, code], i) => {
    region[name] = path[i]?.label ?? ''
    region[code] = path[i]?.value ?? ''
  })
  return region
}

/**
 * The region after a place was found on the map, of which perhaps not every level is known. An unknown
 * level stays as it is while the levels above it do; below a changed one it is empty.
 */
export const regionAtPlace = (region: Region, found: Partial<Region>): Region => {
  const next = { ...region }
  let changed = false
  for (const [name, code] of LEVELS) {
    if (found[code]) {
      changed ||= found[code] !== region[code]
      next[name] = found[name] ?? ''
      next[code] = found[code]
    } else if (changed) {
      next[name] = ''
      next[code] = ''
    }
  }
  return next
}
