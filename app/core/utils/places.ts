import type { AddressRecord, Area, AreaNames, AreaNode, AreaTree, MapPlace } from '../types/places'
import { radians } from './numbers'

type Degree = number | string | null | undefined

const EARTH = 6371

/** Kilometres between two points, to the nearest ten metres. */
export const km = (lngA: number, latA: number, lngB: number, latB: number): number => {
  const [a, b] = [radians(latA), radians(latB)]
  const half =
    Math.sin((b - a) / 2) ** 2 + Math.cos(a) * Math.cos(b) * Math.sin(radians(lngB - lngA) / 2) ** 2
  return Math.round(2 * EARTH * Math.asin(Math.min(1, Math.sqrt(half))) * 100) / 100
}

/** A longitude that old positions carry where none was found. */
const NOWHERE = 5e-324

const distanceText = (kilometres: number) => {
  if (kilometres > 500) return '>500km'
  if (kilometres < 1) return `${Math.round(kilometres * 1000)}m`
  return `${kilometres > 10 ? Math.floor(kilometres) : kilometres}km`
}

/** How far an item's point lies from the phone's, as text. */
export const distance = (
  lng: Degree,
  lat: Degree,
  phoneLng: Degree,
  phoneLat: Degree,
  fallback = '未定位',
  prefix = '',
  suffix = '',
): string => {
  const [a, b, c, e] = [lng, lat, phoneLng, phoneLat].map(Number)
  if (!a || !b || !c || !e || c === NOWHERE) return fallback
  return prefix + distanceText(km(a, b, c, e)) + suffix
}

/** Joins the areas of a place; a municipality is named once. */
export const regionText = ({ province = '', city = '', district = '' }: AreaNames): string => {
  if (!city) return province
  if (district && !province) return ''
  return (province === city ? '' : province) + city + district
}

/** The text without its beginning, where it begins so. */
export const without = (start: string, text: string): string =>
  start && text.startsWith(start) ? text.slice(start.length) : text

/** Takes a map place apart; the codes are those of the map service. Empty without an area code. */
export const addressSortOut = (place: MapPlace): AddressRecord => {
  const { province = '', city = '', district = '', adcode } = place.ad_info ?? place
  if (!adcode) return {}
  const code = String(adcode)
  const level = (digits: number) => (code.length === 6 ? code.slice(0, digits).padEnd(6, '0') : code)
  const PCityArea = regionText({ province, city, district })
  return {
    provinceName: province,
    cityName: city,
    areaName: district,
    provinceCode: level(2),
    cityCode: level(4),
    areaCode: code,
    PCityArea,
    XXAddress: without(PCityArea, place.address ?? ''),
    lat: place.location?.lat ?? 0,
    lng: place.location?.lng ?? 0,
  }
}

/** The same address in the platform's codes; a level that the platform does not know is missing. */
export const txMapCheck = (
  index: Record<string, AreaNode> | null | undefined,
  record: AddressRecord | null | undefined,
): AddressRecord => {
  if (!index || !record) return {}
  const find = (code?: string) => (code && index[code]?.value ? index[code] : null)
  const province = find(record.provinceCode)
  const city = find(record.cityCode)
  const area = find(record.areaCode)
  // A place of which the map names no district has the code of its city. A city without districts is its own district.
  const district = area === city && city?.children?.length ? null : area
  const found: AddressRecord = {
    ...(province && { provinceName: province.label, provinceCode: province.value }),
    ...(city && { cityName: city.label, cityCode: city.value }),
    ...(district && { areaName: district.label, areaCode: district.value }),
  }
  if (!province || !city || !area) return found
  const PCityArea = province.label + (city.label ? city.label + (district?.label ?? '') : '')
  return { ...found, PCityArea, XXAddress: record.XXAddress }
}

/** Length of an area's code by its level. */
const LEVELS = { province: 5, city: 8, district: 11 }

const nodeOf = ({ name, code, pcodeStr, cityCode }: Area): AreaNode | null => {
  if (code.length === LEVELS.province) return { label: name, value: code, children: [] }
  if (code.length === LEVELS.city) return { label: name, value: code, children: [], pcodeStr }
  if (code.length === LEVELS.district) return { label: name, value: code, cityCode, pcodeStr }
  return null
}

/** Builds the tree from the platform's list, whatever its order. */
export const areaTree = (areas: Area[]): AreaTree => {
  const nodes = new Map<string, AreaNode>()
  const txMapAddress: Record<string, AreaNode> = {}
  for (const area of areas) {
    const node = nodeOf(area)
    if (!node) continue
    nodes.set(area.code, node)
    if (area.txCode) txMapAddress[area.txCode] = node
  }
  for (const node of nodes.values()) {
    if (node.pcodeStr) nodes.get(node.pcodeStr)?.children?.push(node)
  }
  return {
    shipAddress: [...nodes.values()].filter(node => node.value.length === LEVELS.province),
    txMapAddress,
  }
}

/** The short name under which the platform knows a city: 杭州市 is 杭州. */
export const shortCityName = (name: string): string => (name.length > 2 ? name.replace('市', '') : name)
