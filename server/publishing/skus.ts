/** Reads and checks the SKUs of a request. Money is whole fen, weights are whole grams. */
import type { PlaySku, PlayType } from '../../app/core/types/goods'
import type { SpecValue } from '../../app/core/types/sku'
import { fen2yuan, getMaxPriceFen } from '../../app/core/utils/money'
import { MAX_KILOGRAMS, MAX_STOCK } from '../../app/goods/publish/rules/skuChecks'
import { type Charging, isByWeight, type SentSku } from '../../app/goods/publish/rules/typedSku'
import { MAX_DIMENSIONS, MAX_SKUS } from '../../app/goods/specification/matrix'
import { plainKey } from '../../app/product/skuMap'
import { asRecords, recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { skuKey, specCatalogue } from '../goods/specifications'
import type { StoredGoods, StoredSource } from '../goods/store'

export type ReceivedSku = Partial<SentSku>
type StoredSku = StoredSource['skus'][number]

const wholeIn = (value: unknown): number =>
  ['string', 'number'].includes(typeof value) && /^\d+$/.test(String(value).trim()) ? Number(value) : -1

export const fenIn = (value: unknown, name: string, least = 0): number => {
  const fen = wholeIn(value ?? 0)
  if (fen < least) refuse(`${name}不正确`)
  return fen > getMaxPriceFen() ? refuse(`${name}不能超过${fen2yuan(getMaxPriceFen())}`) : fen
}

export const stockIn = (value: unknown): number => {
  const stock = wholeIn(value)
  return stock >= 0 && stock <= MAX_STOCK ? stock : refuse('请填写正确的库存！')
}

/** Only a template that charges by weight has a use for one. */
export const weightIn = (value: unknown, template: Charging): number | undefined => {
  if (!isByWeight(template)) return undefined
  const grams = wholeIn(value)
  return grams > 0 && grams <= MAX_KILOGRAMS * 1000 ? grams : refuse('请填写正确的重量！')
}

export const penaltyIn = ({ damagePrice, price }: ReceivedSku, returnAble: number): number => {
  const penalty = returnAble ? fenIn(damagePrice, '违约金') : 0
  return penalty > fenIn(price, '价格') ? refuse('违约金不能超过零售价') : penalty
}

const urlIn = (url: unknown) => (typeof url === 'string' ? url : '')

const specsIn = ({ productSpecs }: ReceivedSku): SpecValue[] => {
  const specs = asRecords(productSpecs)
  if (specs.length === 1 && specs[0].specCode === 'default') return []
  if (!specs.length || specs.length > MAX_DIMENSIONS) refuse('规格不正确')
  return specs.map(({ specCode, value }) => ({
    specCode: specCatalogue.find(one => one.code === specCode)?.code ?? refuse('规格不存在'),
    value: typeof value === 'string' && value.trim() && value.length <= 25 ? value : refuse('规格名称不正确'),
  }))
}

interface SourceTerms {
  template: Charging
  isDeposit: boolean
  returnAble: number
}

/** The SKUs of a new source. The default SKU is kept with the key "" and no specifications. */
export const newSkusIn = (
  sent: ReceivedSku[],
  { template, isDeposit, returnAble }: SourceTerms,
): StoredSku[] => {
  if (!sent.length || sent.length > MAX_SKUS) refuse(sent.length ? '规格数量超过限制' : '请添加规格')
  const skus = sent.map(sku => {
    const productSpecs = specsIn(sku)
    return {
      productSpecs,
      properties: skuKey(productSpecs),
      name: productSpecs.map(({ value }) => value).join('-') || '默认',
      price: fenIn(sku.price, '价格', 1),
      stock: stockIn(sku.stock),
      url: urlIn(sku.url),
      weight: weightIn(sku.weight, template),
      ...(isDeposit && { damagePrice: penaltyIn(sku, returnAble) }),
    }
  })
  const shapes = new Set(skus.map(sku => sku.productSpecs.map(({ specCode }) => specCode).join()))
  if (shapes.size > 1) refuse('规格不正确')
  if (new Set(skus.map(sku => plainKey(sku.properties))).size < skus.length) refuse('规格名称不能重复')
  return skus
}

/** One received SKU for each of a stored source's, in the source's order. */
export const knownSkusIn = (source: StoredSource, text?: string): ReceivedSku[] => {
  const sent = recordsIn<SentSku>(text)
  return source.skus.map(
    ({ properties }) =>
      sent.find(one => one.properties === properties) ?? refuse('规格与货源不一致', 'sku.unknown'),
  )
}

/** What goods ask for the SKUs of a source; `sent` stands in the order of `skus`. An agent pays the factory price. */
export const offerSkusIn = (
  skus: StoredSku[],
  sent: ReceivedSku[],
  play: PlayType,
  isAgent = false,
): Pick<StoredGoods, 'onshelfSkus' | 'playSkus' | 'discountPrice'> => {
  const offers = skus.map(({ properties, name = '', price: factoryPrice }, i) => {
    const sku = sent[i]
    const price = fenIn(sku.price, '零售价', 1)
    const terms: PlaySku = {
      skuProperties: properties,
      discountPrice: fenIn(sku.discountPrice, '优惠金额'),
      ...(play === 'universalRebate' && { bonus: fenIn(sku.bonus, '佣金金额', 1) }),
      ...(play === 'inreward' && {
        bonus: fenIn(sku.bonus, '佣金金额'),
        managerBonus: fenIn(sku.managerBonus, '佣金金额'),
      }),
      ...(sku.referencePrice ? { referencePrice: fenIn(sku.referencePrice, '参考价') } : {}),
    }
    const costs =
      terms.discountPrice + (terms.bonus ?? 0) + (terms.managerBonus ?? 0) + (isAgent ? factoryPrice : 0)
    if (price <= costs) refuse('收益必须大于0')
    return { onshelf: { properties, name, price, url: urlIn(sku.url) }, terms }
  })
  return {
    onshelfSkus: offers.map(one => one.onshelf),
    playSkus: offers.map(one => one.terms),
    discountPrice: offers[0].terms.discountPrice,
  }
}
