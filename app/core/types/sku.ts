/** One value of one specification, as it takes part in a combination. */
export interface SpecValue {
  specCode: string
  value: string
}

/** A specification of a stored product with its values, for example 颜色. */
export interface ProductSpecGroup {
  name: string
  productSpecs: (SpecValue & { code: string })[]
}

/** A specification that merchants can choose from. */
export interface SpecCatalogueEntry {
  code: string
  name: string
}

/** A specification that a merchant is putting together. `index` is its place in the catalogue. */
export interface SpecDimension extends SpecCatalogueEntry {
  index: number
  textArr: { text: string }[]
}

/**
 * One combination of specification values. Services write money in fen and weights in grams as numbers;
 * editors hold what was typed, in yuan and kilograms: `SkuEntry<string>`.
 */
export interface SkuEntry<Amount = number> {
  /** The SKU key of a stored combination: `specCode=value` pairs joined by "&". Never changed by the client. */
  properties?: string
  /** The combination of a new SKU, one pair a specification. */
  productSpecs?: SpecValue[]
  name?: string
  price: Amount
  stock: Amount
  /** Address of the SKU's picture. */
  url?: string
  weight?: Amount
  /** What other shops ask. */
  referencePrice?: Amount
  /** Retail price suggested to agents, above `price`. */
  suggestedPrice?: Amount
  /** What the seller pays for one unit. */
  channelPrice?: Amount
  priceDis?: Amount
  /** Discount when a friend shared the goods. */
  discountPrice?: Amount
  /** Kept when a deposit is refunded. */
  damagePrice?: Amount
  /** Commission of the shared partner; of the sharer in `universalRebate` goods. */
  bonus?: Amount
  /** Commission of the business partner. */
  managerBonus?: Amount
  universalRebate_bonus?: Amount
  /** Commissions that a main store fixes for its branches: business partner, shared partner. */
  causePartnerBonus?: Amount
  sharePartnerBonus?: Amount
  /** Yuan texts that the services add for agents. */
  priceYuan?: string
  suggestedPriceYuan?: string
}

/** A value that can be chosen for one specification. */
export type SpecChoice = ProductSpecGroup['productSpecs'][number]

/** Choices that form no SKU, for example 口味, by their text. */
export type AttachedChoices = Record<string, { text: string; value: string }>

/** What a buyer has chosen of one product. */
export interface SkuSelection {
  otherSelectMap: AttachedChoices | null
  /** One place for each specification, two at least. */
  selectMap: (SpecChoice | null)[]
  /** Share discount per piece, fen. */
  discountPrice: number
  buyNum: number
  selectStockNum: number
  selectPropertiesStr: string
  /** Commissions over all SKUs, fen. */
  rebateeventBonus: number
  minBonus: number
  maxBonus: number
  minManagerBonus: number
  maxManagerBonus: number
}
