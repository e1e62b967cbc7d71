/** 1 a concrete price, 2 a down payment; anything else is a price on request. */
export type SellingPriceType = number | string | null

export interface HouseType {
  id: string
  /** Code of the project that the house type belongs to. */
  estateCode: string
  title: string
  /** Yuan. */
  price?: number
  sellingPriceType?: SellingPriceType
  unitStructure?: string
  /** Square metres. */
  buildingArea?: string
  availableArea?: string
  unitType?: string
  unitDistribution?: string
  downPaymentRatio?: string
  /** Metres. */
  floorHeight?: string
  /** The name of the project. */
  property?: string
  unitTags?: { tag: string }[]
  medias?: { type: 'image' | 'video'; url: string }[]
  coverImg?: string
  panoramicUrl?: string
}

/** `title` lists categories of places, as in "[交通,餐饮]". */
export interface Surroundings {
  id: string
  title: string
}

/** A titled group of facts about a project. */
export interface ProjectModule {
  title: string
  entry?: { title: string; details: string }[]
}

/** What real-estate goods tell of their project. */
export interface EstateAttachment {
  id?: string
  /** The lowest price, in yuan. */
  price?: number
  sellingPriceType?: SellingPriceType
  /** 1 on sale, 0 not decided, anything else waiting for sale. */
  estateStatus?: number
  buildingArea?: number
  type?: string
  unitDesc?: string
  panoramicUrl?: string
  coverImg?: string
  address?: string
  lat?: string
  lng?: string
  estateUnitInfos?: HouseType[]
  estateSurroundingInfos?: Surroundings[]
  estateExpandModules: ProjectModule[]
}
