/** An area of the platform's list. */
export interface Area {
  /** Identifies provinces and cities in requests. */
  id: number
  /** 5 characters for a province, 8 for a city, 11 for a district; it begins with the parent's code. */
  code: string
  name: string
  /** Code of the parent. */
  pcodeStr: string
  /** The map service's code of the same area. Empty for areas that it does not know. */
  txCode: string
  /** Of districts: the code of their city. */
  cityCode?: string
}

/** A city as the city services answer it and as screens pass it on. */
export interface City extends Area {
  lng: number
  lat: number
  /** Name of its province. */
  province?: string
  /** Code of its province. */
  pcode?: string
}

export interface AreaNode {
  label: string
  value: string
  children?: AreaNode[]
  pcodeStr?: string
  cityCode?: string
}

/** The tree of provinces, cities and districts, and its nodes by the map service's codes. */
export interface AreaTree {
  shipAddress: AreaNode[]
  txMapAddress: Record<string, AreaNode>
}

/** Names of the areas in which a place lies, and the six-digit code of its district. */
export interface AreaNames {
  province?: string
  city?: string
  district?: string
  adcode?: string | number
}

/** Where the phone is. */
export interface Position extends AreaNames {
  longitude: number
  latitude: number
}

/** A place as the map service answers it. */
export interface MapPlace extends AreaNames {
  id?: string
  title?: string
  ad_info?: AreaNames
  location?: { lat: number; lng: number }
  address?: string
}

/** A place as the map facility hands it to screens. */
export interface PlaceResult extends AreaNames {
  uid: string
  name: string
  address: string
  /** The same text, under the name that forms use. */
  addr: string
  location: { lat: number; lng: number }
  province: string
  city: string
  district: string
}

/** A place that a form holds. `id` is -2 while no point is known. */
export interface LocationRecord {
  id: number
  name?: string
  addr: string
  lng: number
  lat: number
  province: string
  city: string
  district: string
  addrDetail?: string
}

/** An address taken apart, with codes; fields are missing where a level could not be translated. */
export interface AddressRecord {
  provinceName?: string
  cityName?: string
  areaName?: string
  provinceCode?: string
  cityCode?: string
  areaCode?: string
  /** Province, city and district joined. */
  PCityArea?: string
  /** Street and number. */
  XXAddress?: string
  lat?: number
  lng?: number
}
