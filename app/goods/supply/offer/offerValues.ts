/**
 * A source becomes the values of the form that publishes it. Its SKUs stay in fen; only weights are kilogram
 * texts.
 */
import type { Enterprise } from '../../../core/types/enterprise'
import type { FreightTemplate } from '../../../core/types/freight'
import type { GoodsEvent, PlaySku, PlayType } from '../../../core/types/goods'
import type { GoodsKind, SourceRecord } from '../../../core/types/source'
import { Edits } from '../../../core/utils/edits'
import { g2kg } from '../../../core/utils/money'
import { emptyValues, enterpriseValues, type GoodsValues, mediaValues } from '../../publish/rules/goodsValues'
import { isByPiece, ONE_PIECE, type SentSku, weighsAlike } from '../../publish/rules/typedSku'

export const SELF_SELL = '自卖'

export interface OfferParams {
  activityType?: PlayType
  productData?: SourceRecord
  /** The enterprise that publishes; the user's own is fetched when there is none. */
  merchantData?: Partial<Enterprise> | null
  /** "自卖" by default; every other value publishes through the agency calls. */
  sendSourGoodType?: string
  /** The screen that closes together with the form. */
  go_back_key?: string
  /** The `onshelf` record of the goods that are copied. */
  onshelf?: GoodsEvent['onshelf']
  originalEventProducts?: PlaySku[] | null
  inRewardEventProduct?: PlaySku[] | null
  rebateEventProduct?: PlaySku[] | null
  addressType?: string | null
  isSelfSellCopy?: boolean
  /** Openers send these too; the form starts from the source. */
  title?: string
  description?: string
  currentHandle?: string
  originActiveType?: string
  editType?: string
}

export type WorkingSku = Omit<SentSku, 'weight'> & { weight?: string }

/** `kind` is how the buyer gets the goods: a delivered source that is collected counts as `service`. */
export interface OfferValues extends GoodsValues {
  skus: WorkingSku[]
}

export const isAgencyMode = ({ sendSourGoodType = SELF_SELL }: OfferParams): boolean =>
  sendSourGoodType !== SELF_SELL

export const sourceKindOf = (source?: SourceRecord): 'self_sell' | 'agent' =>
  source?.sourceType === 'self_sell' ? 'self_sell' : 'agent'

export const workingSkus = (params: OfferParams): WorkingSku[] => {
  const { productData, onshelf, originalEventProducts, inRewardEventProduct, rebateEventProduct } = params
  const copiedTerms = [originalEventProducts, inRewardEventProduct, rebateEventProduct].find(
    list => list?.length,
  )
  return (productData?.skus ?? []).map((stored, i) => {
    const sku = { ...stored, weight: stored.weight ? g2kg(stored.weight) : '' }
    if (sourceKindOf(productData) === 'agent' && sku.suggestedPrice)
      return { ...sku, price: sku.suggestedPrice }
    const copied = onshelf?.onshelfSkus?.[i]
    return copied ? { ...sku, price: copied.price, referencePrice: copiedTerms?.[i]?.referencePrice } : sku
  })
}

/**
 * Puts the answer of the SKU editor into the SKUs. It holds neither weights nor penalties, which stay. A
 * figure that it lacks was emptied.
 */
export const withEditedSkus = (skus: WorkingSku[], edited: SentSku[]): WorkingSku[] =>
  skus.map(sku => {
    const answer = edited.find(one => one.properties === sku.properties)
    const emptied = { referencePrice: undefined, bonus: undefined, managerBonus: undefined }
    return answer ? { ...sku, ...emptied, ...answer, weight: sku.weight } : sku
  })

/**
 * The owner's request also sets the stock and the weights of the source. What was not changed here is sent as it is
 * now, so that what was sold meanwhile stays sold.
 */
export const withFreshFigures = (skus: WorkingSku[], loaded: SourceRecord, fresh: SourceRecord) =>
  skus.map(sku => {
    const figuresIn = (source: SourceRecord) => {
      const { stock, weight } = source.skus.find(one => one.properties === sku.properties) ?? sku
      return { stock: Number(stock), weight: typeof weight === 'number' && weight ? g2kg(weight) : '' }
    }
    const typed = { stock: Number(sku.stock), weight: sku.weight ?? '' }
    return { ...sku, ...new Edits(figuresIn(loaded)).over(typed, figuresIn(fresh)) }
  })

/** Copied goods are handed over like the original, others like their source. */
const startingKind = (params: OfferParams): GoodsKind => {
  const { typeCode: kind = 'logistics', addressType: ofSource } = params.productData ?? {}
  const isDelivered = (params.addressType ?? ofSource ?? 'user') === 'user'
  return kind === 'logistics' && !isAgencyMode(params) && !isDelivered ? 'service' : kind
}

export const offerValues = (params: OfferParams): OfferValues => {
  const { productData: source, merchantData } = params
  const place =
    source?.typeCode === 'service' ? source.store : source?.typeCode === 'logistics' ? merchantData : null
  return {
    ...emptyValues(startingKind(params)),
    ...mediaValues(source?.fileJson),
    title: source?.name ?? '',
    description: source?.description ?? '',
    tagCode: source?.tagCode ?? '',
    tagName: source?.tagName ?? '',
    location: enterpriseValues(place).location,
    skus: workingSkus(params),
    logisticstempleData: source?.orderLogisticsTemple ?? null,
    // Physical sources may have no deadline: their goods then last as long as others.
    ...(source?.endTime && { endTime: new Date(source.endTime) }),
    switchSalesReturn: source?.returnAble ?? 1,
    autoFinishTime: String(source?.autoFinishTime || ''),
  }
}

/**
 * Puts another template, or none, into the values. The first template, and the same one again, keep the
 * weights.
 */
export const putOfferTemplate = (values: OfferValues, template: FreightTemplate | null): OfferValues => {
  const former = values.logisticstempleData
  const keepsWeights = template && (!former || weighsAlike(former, template))
  const weight = isByPiece(template) ? ONE_PIECE : ''
  const skus = keepsWeights ? values.skus : values.skus.map(sku => ({ ...sku, weight }))
  return { ...values, skus, logisticstempleData: template }
}
