import type { SpecCatalogueEntry, SpecDimension, SpecValue } from '../../core/types/sku'
import type { TypedSku } from '../publish/rules/typedSku'

export const MAX_DIMENSIONS = 2
export const MAX_SKUS = 219

/** What a free SKU editor answers. It gets the same record when it opens again. */
export interface SpecificationData {
  specList: SpecCatalogueEntry[]
  /** The catalogue positions of the dimensions. */
  selectSpecificationArr: number[]
  specificationArr: SpecDimension[]
  skuArr: TypedSku[]
}

/** Whether the matrix stays within its limit with one more value in the dimension at this place. */
export const hasRoom = (dimensions: SpecDimension[], place: number): boolean =>
  dimensions.reduce((count, { textArr }, i) => count * (textArr.length + (i === place ? 1 : 0) || 1), 1) <=
  MAX_SKUS

/** Appends the chosen catalogue entries that are not there yet, while there is room for them. */
export const withDimensions = (
  dimensions: SpecDimension[],
  specList: SpecCatalogueEntry[],
  chosen: number[],
): SpecDimension[] => {
  const added = chosen
    .filter(index => specList[index] && !dimensions.some(({ code }) => code === specList[index].code))
    .map(index => ({ index, code: specList[index].code, name: specList[index].name, textArr: [] }))
  return [...dimensions, ...added].slice(0, MAX_DIMENSIONS)
}

/**
 * Why a dimension cannot take this text, as a new value or in place of the one at `indexSub`; "" when it can.
 */
export const valueRefusal = ({ textArr }: SpecDimension, text: string, indexSub?: number): string => {
  if (!text) return '请填写名称'
  return textArr.some((value, i) => value.text === text && i !== indexSub) ? '不能添加重名' : ''
}

const valuesOf = (dimension?: SpecDimension): SpecValue[] =>
  dimension?.textArr.map(({ text }) => ({ specCode: dimension.code, value: text })) ?? []

const keyOf = (specs: SpecValue[] = []) =>
  JSON.stringify(specs.map(({ specCode, value }) => [specCode, value]))

/**
 * One SKU for each combination, the first dimension changing slowest. Those that were there keep their
 * figures.
 */
export const setSpecificationDetail = (
  [first, second]: SpecDimension[],
  skuArr: TypedSku[],
  blank: TypedSku = { price: '', stock: '', url: '' },
): TypedSku[] => {
  const known = new Map(skuArr.map(sku => [keyOf(sku.productSpecs), sku]))
  const inner = valuesOf(second)
  return valuesOf(first)
    .flatMap(x => (inner.length ? inner.map(y => [x, y]) : [[x]]))
    .map(productSpecs => known.get(keyOf(productSpecs)) ?? { ...blank, productSpecs })
}
