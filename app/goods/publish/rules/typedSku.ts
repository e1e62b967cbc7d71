import { BY_PIECE, BY_WEIGHT, type FreightTemplate } from '../../../core/types/freight'
import type { PlayType } from '../../../core/types/goods'
import type { SkuEntry } from '../../../core/types/sku'
import { fen2yuan, kg2g, yuan2fen } from '../../../core/utils/money'

/** A SKU as editors and forms hold it: what was typed, in yuan and kilograms. */
export type TypedSku = SkuEntry<string>

/** The fields of a SKU that hold a figure. */
export type SkuField = Exclude<
  keyof TypedSku,
  'properties' | 'productSpecs' | 'name' | 'url' | 'priceYuan' | 'suggestedPriceYuan'
>

/** A SKU as a request carries it: fen and grams. The stock may stay the typed digits. */
export type SentSku = Omit<SkuEntry<number>, 'stock' | 'weight'> & {
  stock: string | number
  weight?: number | typeof ONE_PIECE
}

/** The "weight" of every SKU under a template that charges by piece. It is a count, and never converted. */
export const ONE_PIECE = '1'

export type Charging = Pick<FreightTemplate, 'chargeType'> | null | undefined

export const isByWeight = (template: Charging): boolean => template?.chargeType === BY_WEIGHT
export const isByPiece = (template: Charging): boolean => template?.chargeType === BY_PIECE

/** Whether weights that were typed under one template stay right under the other. */
export const weighsAlike = (one: FreightTemplate | null, other: FreightTemplate | null): boolean =>
  one?.code === other?.code && one?.chargeType === other?.chargeType

/** A text that is no number counts as 0. */
export const fenOf = (yuan?: string | null): number => yuan2fen(yuan)

/** The weight field of a request; there is none without a template, nor for a weight that nobody has entered. */
export const sentWeight = (
  { weight }: Pick<TypedSku, 'weight'>,
  template: Charging,
): Pick<SentSku, 'weight'> => {
  if (isByPiece(template)) return { weight: ONE_PIECE }
  return template && weight ? { weight: kg2g(weight) } : {}
}

export type NamedSku = Pick<TypedSku, 'name' | 'productSpecs'>

export const skuName = ({ name, productSpecs }: NamedSku): string =>
  name ?? productSpecs?.map(({ value }) => value).join('-') ?? ''

/** Fen that the seller keeps of one piece. `costs` are further yuan texts: a discount, a factory price. */
export const getEarnings = (sku: TypedSku, play?: PlayType, ...costs: (string | undefined)[]): number => {
  const commissions = [
    ...(play === 'universalRebate' ? [sku.universalRebate_bonus] : []),
    ...(play === 'inreward' ? [sku.managerBonus, sku.bonus] : []),
  ]
  return [...commissions, ...costs].reduce((left, yuan) => left - fenOf(yuan), fenOf(sku.price))
}

/** Earnings as they show beside the inputs. Until a price is typed there is nothing to earn, and no loss. */
export const earningsText = ({ price }: TypedSku, earnings: number): string => fen2yuan(price ? earnings : 0)
