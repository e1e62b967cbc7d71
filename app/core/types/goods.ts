import type { Flag, Time } from './basics'
import type { Enterprise } from './enterprise'
import type { EstateAttachment } from './estate'
import type { OwnCategory, ShelfStatus, SourceRecord } from './source'

/** Who earns on a sale. Merchants publish the first three. */
export type PlayType = 'original' | 'universalRebate' | 'inreward' | 'discount' | 'reward' | 'inneraddrebate'

/** A SKU on sale. */
export interface OnshelfSku {
  properties: string
  name: string
  price: number
  url: string
  referencePrice?: number
}

/** What the play type adds to a SKU; stands at the SKU's place in its list. */
export interface PlaySku {
  skuProperties: string
  /** Overrides the price on the shelf. */
  price?: number
  referencePrice?: number
  /** Taken off for a buyer whom a friend led here. */
  discountPrice: number
  /** Commission of the sharer, or of the shared partner. */
  bonus?: number
  /** Commission of the business partner. */
  managerBonus?: number
}

/** A goods event: the offer of one product by one enterprise under a play type. Money in fen. */
export interface GoodsEvent {
  id: string
  code: string
  typeCode: PlayType
  typeCodeName?: string
  title: string
  description?: string
  tagCode?: string
  tagName?: string
  categoryCodes?: OwnCategory[]
  /** JSON text of `GoodsMedia`. */
  fileJson: string
  status: ShelfStatus
  draft?: Flag
  /** Why the platform took it down. */
  currentAuditEventSub?: { reasonName: string; suggestion: string }
  memo?: string
  startTime?: Time
  endTime?: Time
  modifiedTime?: Time
  minPrice?: number
  maxPrice?: number
  discountPrice?: number
  /** Pieces sold, and people who took part. */
  totalNum?: number
  attendNum?: number
  /** Purchases, however many pieces each had. */
  total?: number
  isFavorites?: Flag
  /** 0: neither member coupons nor member balance. */
  allowCoupon?: Flag
  /** 0: the agent grants no refunds. Otherwise the source decides; read both with `returnAbleOf`. */
  returnAble?: Flag
  isVipStore?: string | number
  currentUserIsEventStoreVip?: string | number
  /** The seller has seen that the goods have ended. */
  isTimeoutReaded?: Flag
  /** 1 until the agent has seen that the source's price has changed. */
  priceChanged?: Flag

  /** The goods' own place, when it has one. */
  addressType?: 'user' | 'merchant' | 'none'
  address?: string
  lng?: number
  lat?: number
  provinceCode?: string
  provinceName?: string
  cityCode?: string
  cityName?: string
  areaCode?: string
  areaName?: string
  street?: string
  linkman?: string
  phone?: string

  /** The selling enterprise, and the product's own, which differs when an agent sells. */
  storeCode: string
  merchant: Enterprise
  productCode: string
  product: SourceRecord
  onshelfCode: string
  onshelf: { code: string; onshelfSkus: OnshelfSku[] }
  /** Its short video, when it has one. */
  bizVideoOrderInfo?: { id: number; userId: string; playVolume: number }

  /** Only the list of the play type is there. */
  originalEventProducts?: PlaySku[]
  rebateEventProducts?: PlaySku[]
  inRewardEventProduct?: PlaySku[]
  orderRealEstateAttach?: EstateAttachment
  /** The user through whom the goods came. */
  userCode?: string
}
