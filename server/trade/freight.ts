import {
  type CartFreight,
  CHARGED,
  FREE,
  type FreightRule,
  type FreightTemplate,
  NOT_DELIVERED,
  type ProductFreight,
} from '../../app/core/types/freight'
import type { SourceRecord } from '../../app/core/types/source'

/** A template as buyers are charged by it: one rule for each province that it names. */
export const chargedBy = (template: FreightTemplate): ProductFreight => {
  const { chargeType, freeShippAreaList, payAreaList, notlogisticAreaList } = template
  const rules: FreightRule[] = [
    ...freeShippAreaList.map(area => ({ ...area, areaType: FREE }) as const),
    ...payAreaList.map(area => ({ ...area, areaType: CHARGED }) as const),
    ...notlogisticAreaList.map(area => ({ ...area, areaType: NOT_DELIVERED }) as const),
  ]
  return { chargeType, chargerDetailList: rules }
}

/** The rules of a province for the products of a cart. A province that no rule names is not delivered. */
export const cartRules = (products: SourceRecord[], provinceCode: string | undefined): CartFreight[] =>
  products.flatMap(({ code, orderLogisticsTemple: template }) => {
    if (!template) return []
    const { chargeType, chargerDetailList } = chargedBy(template)
    const rule = chargerDetailList.find(one => one.provinceCode === provinceCode)
    const nowhere = { provinceCode: provinceCode ?? '', provinceName: '', areaType: NOT_DELIVERED } as const
    return [
      {
        ...(rule ?? nowhere),
        productCode: code,
        logistictempCode: template.code,
        logisticsTemple: { chargeType },
      },
    ]
  })
