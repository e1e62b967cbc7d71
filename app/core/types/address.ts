/** Province, city and district of an address, in the platform's area codes. Empty where none is chosen. */
export interface Region {
  provinceName: string
  provinceCode: string
  cityName: string
  cityCode: string
  areaName: string
  areaCode: string
}

/** A saved shipping address. */
export interface ShippingAddressRecord extends Region {
  id: string
  linkman: string
  phone: string
  /** Street and number, without the region. */
  address: string
  /** 1 for the user's default address. */
  isDefault: number
}

/** Where buyers fetch goods, or from where goods are sent. */
export interface PickupAddressRecord extends Region {
  linkman: string
  phone: string
  street: string
  /** The point on the map; 0 and 0 when none was chosen. */
  lat: number
  lng: number
}
