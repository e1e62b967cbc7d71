import type { Flag, Time } from './basics'
import type { Enterprise } from './enterprise'
import type { EstateAttachment } from './estate'
import type { FreightTemplate } from './freight'
import type { SkuEntry } from './sku'

/** How the buyer receives the goods. */
export type GoodsKind = 'logistics' | 'service' | 'virtual' | 'deposit' | 'fresh' | 'estate'

/** What `fileJson` holds as JSON text. A video stands last in `illustration`. */
export interface GoodsMedia {
  illustration: string[]
  longPicture: string[]
}

/** A category of an enterprise's own, as goods and sources carry it. */
export interface OwnCategory {
  typeCode: string
  name: string
}

/** A choice that changes neither stock nor price, for example 口味. */
export interface AttachedSpec {
  text: string
  values: string[]
}

export const DELETED = -1
export const ON_SHELF = 1
export const OFF_SHELF = 2
export const EXPIRED = 3
export const TAKEN_DOWN = 4
export const IN_REVIEW = 5
export type ShelfStatus =
  typeof DELETED | typeof ON_SHELF | typeof OFF_SHELF | typeof EXPIRED | typeof TAKEN_DOWN | typeof IN_REVIEW

/** A product in an enterprise's warehouse, from which goods are offered. */
export interface SourceRecord {
  code: string
  name: string
  description?: string
  tagCode?: string
  tagName?: string
  categoryCodes?: OwnCategory[]
  /** JSON text of `GoodsMedia`. */
  fileJson: string
  skus: SkuEntry[]
  /** Lowest price and total stock of the SKUs. */
  price?: number
  stock?: number
  attachSpecList?: AttachedSpec[]
  /** `self_sell`: sold by its maker only; `agent`: offered to agents, with a suggested price. */
  sourceType: 'self_sell' | 'agent' | 'hide'
  typeCode: GoodsKind
  /** The kind in upper case. */
  typeCodeEnum?: Uppercase<GoodsKind>
  addressType?: 'user' | 'merchant' | 'none'
  /** Null ships free everywhere. */
  logistictempCode?: string
  orderLogisticsTemple?: FreightTemplate
  /** Days after payment until an order for the store is written off by itself. */
  autoFinishTime?: number
  startTime?: Time
  endTime?: Time
  returnAble?: Flag
  /** Agents may take it up in one tap. */
  autoAgent?: Flag
  hidden?: Flag
  /** The owner fixes the retail price, the commissions. */
  isLockSku?: Flag
  isLockInrewardBonus?: Flag
  unit?: string
  delayHours?: number
  status: ShelfStatus
  draft?: Flag
  storeCode: string
  store: Enterprise
  /** Number of agents, and of applications that nobody has looked at. */
  agentNum?: number
  agentUnreaded?: number
  /** The user's own enterprise has applied for it, or is its agent. */
  agented?: boolean
  /** Goods on sale that offer it. */
  onshelfNum?: number
  /** Fen for whoever shares it with a friend who then buys. */
  bonus?: number
  /** Where a virtual source is used. */
  address?: string
  lng?: number
  lat?: number
  orderRealEstateAttach?: EstateAttachment
}
