import type { GoodsEvent } from '../core/types/goods'
import type { AttachedChoices, ProductSpecGroup, SkuSelection } from '../core/types/sku'
import { skuKey } from './skuKey'
import { playSkus, type SkuPrice, skuDataMap, skuOf, totalStock } from './skuMap'

/** A tapped value: the index of its specification, and its own index there. */
export interface SpecTap {
  mIndex: number
  sIndex: number
}

const range = (amounts: (number | undefined)[]): [number, number] => {
  const known = amounts.map(amount => amount ?? 0)
  return known.length ? [Math.min(...known), Math.max(...known)] : [0, 0]
}

/** What an offer pays to those who share or sell it. Other offers of its product pay something else. */
export const commissions = (event: GoodsEvent) => {
  const skus = playSkus(event)
  const shared = event.typeCode === 'inreward' ? skus : []
  const [minBonus, maxBonus] = range(shared.map(sku => sku.bonus))
  const [minManagerBonus, maxManagerBonus] = range(shared.map(sku => sku.managerBonus))
  const rebateeventBonus = (event.typeCode === 'universalRebate' && skus.at(-1)?.bonus) || 0
  return { rebateeventBonus, minBonus, maxBonus, minManagerBonus, maxManagerBonus }
}

/** The first value of every attached specification; null when the product has none. */
export const otherSku = (event?: GoodsEvent | null): AttachedChoices | null => {
  const specs = event?.product?.attachSpecList
  if (!specs?.length) return null
  const chosen = specs.filter(({ text, values }) => text && values?.length)
  return Object.fromEntries(chosen.map(({ text, values }) => [text, { text, value: values[0] }]))
}

/** The attached choices after a tap. */
export const otherSkuSelect = (
  event: GoodsEvent | null | undefined,
  choices: AttachedChoices | null,
  tap?: SpecTap | null,
): AttachedChoices | null => {
  const specs = event?.product?.attachSpecList
  if (!specs?.length || !tap) return null
  const { text, values } = specs[tap.mIndex] ?? {}
  const value = values?.[tap.sIndex]
  return text && value ? { ...choices, [text]: { text, value } } : choices
}

/** The SKU that a selection names, if there is one. */
export const selectedSku = (event: GoodsEvent, selection: SkuSelection): SkuPrice | undefined =>
  skuOf(skuDataMap(event), selection.selectPropertiesStr)

const withChoice = (
  event: GoodsEvent,
  specs: ProductSpecGroup[],
  selection: SkuSelection,
  selectMap: SkuSelection['selectMap'],
): SkuSelection => {
  const map = skuDataMap(event)
  const selectPropertiesStr = skuKey(specs, selectMap, map)
  const sku = skuOf(map, selectPropertiesStr)
  return {
    ...selection,
    selectMap,
    selectPropertiesStr,
    selectStockNum: sku ? Number(sku.stock ?? 0) : selection.selectStockNum,
    discountPrice: sku ? (sku.discountPrice ?? 0) : selection.discountPrice,
  }
}

/** One piece of the first value of everything. */
export const firstSelection = (event: GoodsEvent, specs: ProductSpecGroup[]): SkuSelection => {
  const first = specs.map(({ productSpecs }) => productSpecs[0] ?? null)
  const selection: SkuSelection = {
    otherSelectMap: otherSku(event),
    selectMap: [],
    discountPrice: playSkus(event).at(-1)?.discountPrice ?? 0,
    buyNum: 1,
    selectStockNum: totalStock(event),
    selectPropertiesStr: '',
    ...commissions(event),
  }
  return withChoice(event, specs, selection, [...first, null, null].slice(0, Math.max(2, first.length)))
}

/** What was chosen before, as the goods are now. When it is not offered any more, the first of everything. */
export const keptSelection = (
  event: GoodsEvent,
  specs: ProductSpecGroup[],
  former?: SkuSelection,
): SkuSelection => {
  const first = firstSelection(event, specs)
  if (!former) return first
  const { selectMap, otherSelectMap, buyNum } = former
  const attached = event.product?.attachSpecList ?? []
  const isOffered =
    specs.every(({ productSpecs }, i) => productSpecs.some(({ code }) => code === selectMap[i]?.code)) &&
    Object.values(otherSelectMap ?? {}).every(({ text, value }) =>
      attached.some(one => one.text === text && one.values?.includes(value)),
    )
  if (!isOffered) return first
  const others = first.otherSelectMap && { ...first.otherSelectMap, ...otherSelectMap }
  const kept = withChoice(event, specs, { ...first, buyNum, otherSelectMap: others }, selectMap)
  return selectedSku(event, kept) ? kept : first
}

/** The selection after a tap on a value. The chosen value again changes nothing. */
export const selectSpec = (
  event: GoodsEvent,
  specs: ProductSpecGroup[],
  selection: SkuSelection,
  { mIndex, sIndex }: SpecTap,
): SkuSelection => {
  const choice = specs[mIndex]?.productSpecs[sIndex]
  if (!choice || selection.selectMap[mIndex]?.code === choice.code) return selection
  const selectMap = selection.selectMap.map((old, index) => (index === mIndex ? choice : old))
  return withChoice(event, specs, selection, selectMap)
}

/** Attached choices as they travel with a cart line or an order. */
export const memoOf = (choices?: AttachedChoices | null): string =>
  Object.values(choices ?? {})
    .map(({ text, value }) => `${text}:${value}`)
    .join('&')

/** The chosen values as one line. */
export const chosenText = ({ selectMap, otherSelectMap }: SkuSelection): string =>
  [...selectMap, ...Object.values(otherSelectMap ?? {})]
    .flatMap(choice => (choice ? [choice.value] : []))
    .join(' ')
