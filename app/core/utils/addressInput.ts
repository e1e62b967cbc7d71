import type { LocationRecord, MapPlace } from '../types/places'
import { addressSortOut, regionText, without } from './places'

/** `id` of a record without a point. */
export const UNKNOWN = -2

export interface StoredAddress {
  lng?: number | null
  lat?: number | null
  addr?: string | null
  /** State of the address's audit. */
  addrAudit?: number
}

const nowhere: LocationRecord = {
  id: UNKNOWN,
  addr: '',
  lng: 0,
  lat: 0,
  province: '',
  city: '',
  district: '',
  addrDetail: '',
}

/** A municipality is named once. */
const provinceBeside = (province = '', city = '') => (province === city ? '' : province)

/** What a form holds when it opens. A point 0/0 is none. */
export const openingRecord = (stored?: StoredAddress | null): LocationRecord => {
  if (!stored?.lng || !stored.lat) return nowhere
  return { ...nowhere, id: 0, addr: stored.addr ?? '', lng: Number(stored.lng), lat: Number(stored.lat) }
}

/** Splits a stored address with the help of the place that the map knows at its point. */
export const withRegion = (record: LocationRecord, place: MapPlace): LocationRecord => {
  if (!place.ad_info) return record
  const { province, city = '', district = '' } = place.ad_info
  return {
    ...record,
    province: provinceBeside(province, city),
    city,
    district,
    addrDetail: without(regionText(place.ad_info), record.addr),
  }
}

/** The record of a place that was picked or located. */
export const locatedRecord = (place: MapPlace): LocationRecord => {
  const { provinceName, cityName: city = '', areaName: district = '', XXAddress = '' } = addressSortOut(place)
  const province = provinceBeside(provinceName, city)
  return {
    id: 0,
    lng: place.location?.lng ?? 0,
    lat: place.location?.lat ?? 0,
    province,
    city,
    district,
    addrDetail: XXAddress,
    addr: province + city + district + XXAddress,
  }
}

/** The record with the detail that the user has typed. If he has typed the region too, it is still named once. */
export const withDetail = (record: LocationRecord, typed: string): LocationRecord => {
  const region = record.province + record.city + record.district
  const addrDetail = without(region, typed)
  return { ...record, addrDetail, addr: region + addrDetail }
}
