import { type CartFreight, NOT_DELIVERED } from '../../app/core/types/freight'
import type { SourceRecord } from '../../app/core/types/source'
import { rulesOf } from '../freight/rules'

/** The rules of a province for the products of a cart. A province that no rule names is not delivered. */
export const cartRules = (products: SourceRecord[], provinceCode: string | undefined): CartFreight[] =>
  products.flatMap(({ code, orderLogisticsTemple: template }) => {
    if (!template) return []
    const rule = rulesOf(template).find(one => one.provinceCode === provinceCode)
    const nowhere = { provinceCode: provinceCode ?? '', provinceName: '', areaType: NOT_DELIVERED } as const
    return [
      {
        ...(rule ?? nowhere),
        productCode: code,
        logistictempCode: template.code,
        logisticsTemple: { chargeType: template.chargeType },
      },
    ]
  })
