/** The editors of a stored source's SKUs: fen and grams come in and go out, yuan and kilograms are typed. */
import type { SkuEntry } from '../../../core/types/sku'
import type { GoodsKind, SourceRecord } from '../../../core/types/source'
import { fen2yuan, g2kg } from '../../../core/utils/money'
import { plainNumber } from '../../../core/utils/numbers'
import {
  amountFault,
  capFault,
  firstFailure,
  lockedCommissionsFault,
  optionalFault,
  penaltyFault,
  stockFault,
  suggestedFault,
  weightFault,
  when,
} from '../../publish/rules/skuChecks'
import {
  type Charging,
  fenOf,
  isByWeight,
  type SentSku,
  sentWeight,
  type TypedSku,
} from '../../publish/rules/typedSku'
import { type Column, column, partnerColumns, present } from '../columns'
import type { EditorSetup } from '../editorSetup'
import type { FixedParams } from './FixedSkuEditor'

export interface SourceEditorParams extends FixedParams<SkuEntry | SentSku> {
  sourceType?: SourceRecord['sourceType']
  productTypeCode?: GoodsKind
  logisticstempleData?: Charging
  returnAble?: number
}

const LOCKED_PAIR = ['sharePartnerBonus', 'causePartnerBonus'] as const

const termsOf = (params: SourceEditorParams) => {
  const { sourceType, productTypeCode, logisticstempleData, returnAble, isLockInrewardBonus } = params
  const template = productTypeCode === 'logistics' ? logisticstempleData : null
  return {
    template,
    isForAgents: sourceType === 'agent',
    isWeighed: isByWeight(template),
    isDeposit: productTypeCode === 'deposit',
    hasPenalty: productTypeCode === 'deposit' && returnAble === 1,
    isLocked: Boolean(isLockInrewardBonus),
  }
}

/** An amount that the SKU does not have yet stays empty. */
const yuanText = (fen?: number | null) => (fen === undefined || fen === null ? '' : fen2yuan(fen, true))

export const typedSourceSkus = ({ skuArr = [] }: SourceEditorParams): TypedSku[] =>
  skuArr.map(sku => ({
    properties: sku.properties,
    name: sku.name,
    url: sku.url,
    price: yuanText(sku.price),
    stock: String(sku.stock ?? ''),
    // A text here is the piece count of another template, and no weight.
    weight: typeof sku.weight === 'number' && sku.weight ? g2kg(sku.weight, true) : '',
    suggestedPrice: yuanText(sku.suggestedPrice),
    damagePrice: yuanText(sku.damagePrice),
    sharePartnerBonus: yuanText(sku.sharePartnerBonus),
    causePartnerBonus: yuanText(sku.causePartnerBonus),
  }))

export const sentSourceSkus = (skus: TypedSku[], params: SourceEditorParams): SentSku[] => {
  const { template, isForAgents, isDeposit, hasPenalty, isLocked } = termsOf(params)
  return skus.map(sku => ({
    url: sku.url,
    stock: plainNumber(sku.stock),
    name: sku.name,
    properties: sku.properties,
    price: fenOf(sku.price),
    ...(isForAgents && { suggestedPrice: fenOf(sku.suggestedPrice) }),
    ...sentWeight(sku, template),
    ...(isDeposit && { damagePrice: hasPenalty ? fenOf(sku.damagePrice) : 0 }),
    ...(isLocked && {
      sharePartnerBonus: fenOf(sku.sharePartnerBonus),
      causePartnerBonus: fenOf(sku.causePartnerBonus),
    }),
  }))
}

export const sourceSetup = (params: SourceEditorParams): EditorSetup => {
  const { isForAgents, isWeighed, hasPenalty, isLocked } = termsOf(params)
  const overCap = (sku: TypedSku) =>
    when(isForAgents, () => capFault(sku, 'suggestedPrice', '建议价不能大于')) ??
    capFault(sku, 'price', '价格不能大于')
  return {
    title: `${isForAgents ? '货源' : '仓储'}规格`,
    pictureCaption: '添加图片',
    columns: present<Column>(
      column('price', '出厂价', '请输入出厂价'),
      column('stock', '库存', '请输入库存'),
      isForAgents && column('suggestedPrice', '建议零售价', '请输入建议零售价'),
      isWeighed && column('weight', '重量', '份/kg'),
      hasPenalty && column('damagePrice', '违约金', '请输入违约金'),
      isLocked && partnerColumns(false, [...LOCKED_PAIR]),
    ),
    keptInBatch: [...LOCKED_PAIR],
    check: sku =>
      amountFault(sku, 'price', '请填写出厂价') ??
      stockFault(sku) ??
      when(isForAgents, () => suggestedFault(sku, '建议零售价', '出厂价')) ??
      when(isWeighed, () => weightFault(sku)) ??
      when(hasPenalty, () => penaltyFault(sku, '出厂价')) ??
      when(isLocked, () => optionalFault(sku, ...LOCKED_PAIR)) ??
      when(isLocked && isForAgents, () => lockedCommissionsFault(sku)),
    refusal: skus => firstFailure(skus, overCap)?.text ?? '',
  }
}
