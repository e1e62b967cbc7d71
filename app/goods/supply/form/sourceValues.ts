import type { Flag } from '../../../core/types/basics'
import type { Enterprise } from '../../../core/types/enterprise'
import type { FreightTemplate } from '../../../core/types/freight'
import type { GoodsKind, SourceRecord } from '../../../core/types/source'
import {
  emptyValues,
  firstDeadline,
  type GoodsValues,
  mediaValues,
  withTemplate,
} from '../../publish/rules/goodsValues'
import { typedSourceSkus } from '../../specification/fixed/sourceSkus'

/** All that a source form holds. Figures are typed texts, in yuan and kilograms. */
export interface SourceValues extends GoodsValues {
  sourceType: 'self_sell' | 'agent'
  switchSecretlySource: Flag
  switchAutoAgent: Flag
  isLockSku: Flag
  isLockInrewardBonus: Flag
}

export const isVirtualKind = (kind: GoodsKind): boolean => kind === 'virtual' || kind === 'deposit'

export const nounOf = ({ sourceType }: Pick<SourceValues, 'sourceType'>) =>
  sourceType === 'agent' ? '货源' : '仓储'

export const newSourceValues = (
  kind: GoodsKind,
  sourceType: SourceValues['sourceType'],
  enterprise?: Partial<Enterprise> | null,
): SourceValues => ({
  ...emptyValues(kind, enterprise),
  // No other kind of source has one.
  endTime: firstDeadline('deposit'),
  sourceType,
  switchSecretlySource: 0,
  switchAutoAgent: 0,
  isLockSku: 0,
  isLockInrewardBonus: 0,
})

export const sourceValues = (source: SourceRecord): SourceValues => ({
  ...emptyValues(source.typeCode),
  ...mediaValues(source.fileJson),
  title: source.name ?? '',
  description: source.description ?? '',
  tagCode: source.tagCode ?? '',
  tagName: source.tagName ?? '',
  categoryList: (source.categoryCodes ?? [])
    .filter(({ typeCode, name }) => typeCode && name)
    .map(({ typeCode, name }) => ({ code: typeCode, name })),
  skuArr: typedSourceSkus({ skuArr: source.skus }),
  endTime: new Date(source.endTime || Date.now()),
  logisticstempleData: source.orderLogisticsTemple ?? null,
  autoFinishTime: source.autoFinishTime ? String(source.autoFinishTime) : '',
  sourceType: source.sourceType === 'self_sell' ? 'self_sell' : 'agent',
  switchSalesReturn: source.returnAble ?? 1,
  switchSecretlySource: source.hidden ?? 0,
  switchAutoAgent: source.autoAgent ?? 0,
  isLockSku: source.isLockSku ?? 0,
  isLockInrewardBonus: source.isLockInrewardBonus ?? 0,
})

/** Puts another template, or none, into the values. The first template of a source keeps its weights. */
export const putSourceTemplate = (values: SourceValues, template: FreightTemplate | null): SourceValues =>
  template && !values.logisticstempleData
    ? { ...values, logisticstempleData: template }
    : withTemplate(values, template)
