import type { ProductSpecGroup, SpecCatalogueEntry, SpecValue } from '../../app/core/types/sku'
import type { AttachedSpec } from '../../app/core/types/source'
import { words } from '../core/table'

/** What merchants can build SKUs from. The first eight are the common ones. */
export const specCatalogue: SpecCatalogueEntry[] = words(`
  颜色 尺码 规格 重量 口味 容量 尺寸 包装
  果径 档位 份量 泥料 人数 杯型 烘焙 辣度 锅底 色号 香型 高度 硬盘 轴体 表带 场次 套系 底色 温度 甜度`).map(
  (name, place) => ({ code: `S${String(place + 1).padStart(2, '0')}`, name }),
)

interface Choice extends SpecValue {
  /** Yuan that this value adds to the price. */
  more: number
}

interface Dimension {
  name: string
  choices: Choice[]
}

const codeOf = (name: string) => {
  const entry = specCatalogue.find(one => one.name === name)
  if (!entry) throw new Error(`no specification ${name}`)
  return entry.code
}

/** Values may hold colons too, as times do. */
const namedValues = (text: string) => {
  const [name, ...values] = text.split(':')
  return { name, values: values.join(':').split(',') }
}

/** Reads `颜色:白,黑+10;尺码:M,L`, apart from the choices that make no SKU. */
export const dimensionsOf = (text: string): Dimension[] =>
  text
    .split(';')
    .filter(one => one && !one.startsWith('~'))
    .map(one => {
      const { name, values } = namedValues(one)
      const choices = values.map(cell => {
        const [value, more = '0'] = cell.split('+')
        return { specCode: codeOf(name), value, more: Number(more) }
      })
      return { name, choices }
    })

export const attachedOf = (text: string): AttachedSpec[] | undefined => {
  const attached = text.split(';').filter(one => one.startsWith('~'))
  if (!attached.length) return
  return attached.map(one => {
    const { name, values } = namedValues(one.slice(1))
    return { text: name, values }
  })
}

/** Every combination, the first dimension changing slowest; one empty combination without dimensions. */
export const combinationsOf = (dimensions: Dimension[]): Choice[][] =>
  dimensions.reduce<Choice[][]>(
    (made, { choices }) => made.flatMap(before => choices.map(choice => [...before, choice])),
    [[]],
  )

/** The key of a SKU; goods without specifications have the single SKU "". */
export const skuKey = (values: SpecValue[]): string =>
  values
    .map(({ specCode, value }) => `${specCode}=${value}`)
    .sort()
    .join('&')

const valuesInKey = (key: string): SpecValue[] =>
  key
    .split('&')
    .filter(Boolean)
    .map(pair => pair.split('='))
    .map(([specCode, value]) => ({ specCode, value }))

/** The specifications of a stored product: as the merchant built them, or for demo goods as their keys say. */
export const specGroups = (
  skus: { properties: string; productSpecs?: SpecValue[] }[],
): ProductSpecGroup[] => {
  const groups = new Map<string, Set<string>>()
  for (const { specCode, value } of skus.flatMap(sku => sku.productSpecs ?? valuesInKey(sku.properties))) {
    groups.set(specCode, (groups.get(specCode) ?? new Set()).add(value))
  }
  return [...groups].map(([specCode, values]) => ({
    name: specCatalogue.find(one => one.code === specCode)?.name ?? specCode,
    productSpecs: [...values].map(value => ({ code: `${specCode}-${value}`, specCode, value })),
  }))
}
