/** Money in fen. Quantities in grams when a template charges by weight, else in pieces. */
export const BY_WEIGHT = 1
export const BY_PIECE = 2
export type ChargeType = typeof BY_WEIGHT | typeof BY_PIECE

export interface FreightArea {
  provinceCode: string
  provinceName: string
}

export interface FreightPrice {
  /** What the first price covers. */
  proBasicNum: number
  basicPrice: number
  /** Size and price of each further step; a started step counts whole. */
  increaseNum: number
  increasePrice: number
  /** From this quantity on the delivery is free; 0 for none. */
  freePostageNum: number
}

export interface PaidArea extends FreightArea, FreightPrice {}

/** What an enterprise charges for delivery. A province that stands in no list is not delivered. */
export interface FreightTemplate {
  id: string
  code: string
  name: string
  /** The enterprise that owns it. */
  storeCode: string
  chargeType: ChargeType
  sourceAddress: string
  sourceProvinceCode: string
  sourceProvinceName: string
  sourceCityCode: string
  sourceCityName: string
  sourceAreaCode: string
  sourceAreaName: string
  freeShippAreaList: FreightArea[]
  payAreaList: PaidArea[]
  notlogisticAreaList: FreightArea[]
}

export const FREE = 1
export const CHARGED = 2
export const NOT_DELIVERED = 3

/** How one province is delivered; only charged provinces carry prices. */
export interface FreightRule extends FreightArea, Partial<FreightPrice> {
  areaType: typeof FREE | typeof CHARGED | typeof NOT_DELIVERED
}

/** A template as buyers are charged by it. */
export interface ProductFreight {
  chargeType: ChargeType
  chargerDetailList?: FreightRule[]
}

/** The rule for one product of a cart in the province of the buyer's address. */
export interface CartFreight extends FreightRule {
  productCode: string
  logistictempCode: string
  logisticsTemple: { chargeType: ChargeType }
}
