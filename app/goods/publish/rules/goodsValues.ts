import type { PickupAddressRecord } from '../../../core/types/address'
import type { Flag } from '../../../core/types/basics'
import { type CategoryEntry, NO_CATEGORY, UNSORTED } from '../../../core/types/category'
import type { Enterprise } from '../../../core/types/enterprise'
import type { FreightTemplate } from '../../../core/types/freight'
import type { GoodsKind } from '../../../core/types/source'
import { goodsMedia } from '../../../core/utils/goodsMedia'
import { plainNumber } from '../../../core/utils/numbers'
import { isByPiece, ONE_PIECE, type TypedSku, weighsAlike } from './typedSku'

/** How long goods and their source last unless the merchant says otherwise: 3,650 days. */
export const LIFETIME = 315_360_000_000
/** How long a deposit lasts: 60 days. Only at its deadline the seller gets what a buyer has left behind. */
const DEPOSIT_TIME = 5_184_000_000

/** The deadline of new goods, or of a new source, until the merchant chooses one. */
export const firstDeadline = (kind: GoodsKind): Date =>
  new Date(Date.now() + (kind === 'deposit' ? DEPOSIT_TIME : LIFETIME))

export const MOST_PICTURES = { pictureList: 6, detailPictureList: 18 }

export interface MediaValues {
  pictureList: string[]
  videoList: string[]
  /** The local file of a video that was just uploaded. */
  videoPath?: string
  detailPictureList: string[]
}

/** All that a form of goods holds. Figures are the typed texts, in yuan and kilograms. */
export interface GoodsValues extends MediaValues {
  kind: GoodsKind
  tagCode: string
  tagName: string
  categoryList: CategoryEntry[]
  title: string
  description: string
  /** The figures of goods without specifications; they count while `skuArr` is empty. */
  single: TypedSku
  skuArr: TypedSku[]
  switchDiscounts: Flag
  discountPrice: string
  endTime: Date
  /**
   * The form keeps it when the kind changes, but it counts for delivered goods only: read it with
   * `activeTemplate`.
   */
  logisticstempleData: FreightTemplate | null
  switchSalesReturn: Flag
  /** Days after payment until an order for the store is written off. */
  autoFinishTime: string
  location: { addr: string; lng: number; lat: number }
  /** A pick-up address in place of the enterprise's own. */
  addressData: PickupAddressRecord | null
}

/** The entry for "no category" stands alone, and only where the others have been removed. */
export const presentCategories = (chosen: CategoryEntry[], former: CategoryEntry[]): CategoryEntry[] => {
  const categories = chosen.filter(({ code }) => code !== NO_CATEGORY)
  return categories.length || !former.length ? categories : [UNSORTED]
}

/** What a form takes from the enterprise that publishes. */
export const enterpriseValues = (enterprise?: Partial<Enterprise> | null) => {
  const { tagCode, tagName, addr, lng, lat } = enterprise ?? {}
  return {
    tagCode: tagCode ?? '',
    tagName: tagName ?? '',
    location: { addr: addr ?? '', lng: lng ?? 0, lat: lat ?? 0 },
  }
}

export const mediaValues = (fileJson?: string | null): MediaValues => {
  const { illustration, video, longPicture } = goodsMedia(fileJson)
  return {
    pictureList: illustration,
    videoList: video ? [video] : [],
    videoPath: undefined,
    detailPictureList: longPicture,
  }
}

export const emptyValues = (kind: GoodsKind, enterprise?: Partial<Enterprise> | null): GoodsValues => ({
  ...enterpriseValues(enterprise),
  ...mediaValues(),
  kind,
  categoryList: [UNSORTED],
  title: '',
  description: '',
  single: { price: '', stock: '' },
  skuArr: [],
  switchDiscounts: 0,
  discountPrice: '',
  endTime: firstDeadline(kind),
  logisticstempleData: null,
  switchSalesReturn: 1,
  autoFinishTime: '',
  addressData: null,
})

export const activeTemplate = ({ kind, logisticstempleData }: GoodsValues): FreightTemplate | null =>
  kind === 'logistics' ? logisticstempleData : null

/** Yuan in plain digits, as they are sent; the editors of specifications show them. */
export const activeDiscount = ({ switchDiscounts, discountPrice }: GoodsValues): string | undefined =>
  switchDiscounts ? plainNumber(discountPrice) : undefined

export const asksPenalty = ({ kind, switchSalesReturn }: GoodsValues): boolean =>
  kind === 'deposit' && switchSalesReturn === 1

/** Puts another template, or none, into the values. The weights belonged to the old one and are emptied. */
export const withTemplate = <V extends GoodsValues>(values: V, template: FreightTemplate | null): V => {
  const next = { ...values, logisticstempleData: template }
  if (template && weighsAlike(template, values.logisticstempleData)) return next
  const reset = (sku: TypedSku) => ({ ...sku, weight: isByPiece(template) ? ONE_PIECE : '' })
  return { ...next, single: reset(values.single), skuArr: values.skuArr.map(reset) }
}
