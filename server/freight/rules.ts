import {
  CHARGED,
  FREE,
  type FreightRule,
  type FreightTemplate,
  NOT_DELIVERED,
} from '../../app/core/types/freight'

/** A template as buyers are charged by it: one rule a province. */
export const rulesOf = (template: FreightTemplate): FreightRule[] => [
  ...template.freeShippAreaList.map(area => ({ ...area, areaType: FREE }) as const),
  ...template.payAreaList.map(area => ({ ...area, areaType: CHARGED }) as const),
  ...template.notlogisticAreaList.map(area => ({ ...area, areaType: NOT_DELIVERED }) as const),
]
