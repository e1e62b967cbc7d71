/** Form values become requests: here yuan turn into fen, and kilograms into grams. */
import type { Flag } from '../../../core/types/basics'
import type { SourceRecord } from '../../../core/types/source'
import { number } from '../../../core/utils/numbers'
import { DEFAULT_SPEC, mediaJson, timeText } from '../../publish/rules/goodsRequest'
import { activeTemplate } from '../../publish/rules/goodsValues'
import type { SentSku, TypedSku } from '../../publish/rules/typedSku'
import { type SourceEditorParams, sentSourceSkus } from '../../specification/fixed/sourceSkus'
import type { NewSourceRequest, SourceFields, SourceInfoRequest, SourceSkusRequest } from '../calls'
import { isVirtualKind, type SourceValues } from './sourceValues'

/** What decides which figures the SKUs have, in the words of their editor. */
export const skuTerms = (values: SourceValues): SourceEditorParams => ({
  sourceType: values.sourceType,
  productTypeCode: values.kind,
  logisticstempleData: activeTemplate(values),
  returnAble: values.switchSalesReturn,
  isLockInrewardBonus: values.isLockInrewardBonus,
})

const sourceFields = (values: SourceValues, skus: object[]): SourceFields => ({
  name: values.title,
  description: values.description,
  tagCode: values.tagCode,
  tagName: values.tagName,
  fileJson: mediaJson(values),
  skus: JSON.stringify(skus),
  typeCode: values.kind,
  returnAble: values.switchSalesReturn,
  autoAgent: values.switchAutoAgent,
  hidden: values.switchSecretlySource,
  isLockSku: values.isLockSku,
  isLockInrewardBonus: values.isLockInrewardBonus,
  ...(values.categoryList.length > 0 && {
    categoryCodes: JSON.stringify(values.categoryList.map(one => one.code)),
  }),
  ...(!isVirtualKind(values.kind) && { logistictempCode: activeTemplate(values)?.code ?? null }),
  ...(values.kind === 'service' && { autoFinishTime: number(values.autoFinishTime) }),
  ...(values.kind === 'deposit' && { endTime: timeText(values.endTime) }),
})

/** The SKUs of a new source; one without specifications has a default SKU. Its editors call the commissions otherwise. */
export const newSkus = ({ skuArr, single }: SourceValues): TypedSku[] =>
  (skuArr.length ? skuArr : [{ ...single, productSpecs: [DEFAULT_SPEC] }]).map(sku => ({
    ...sku,
    sharePartnerBonus: sku.bonus,
    causePartnerBonus: sku.managerBonus,
  }))

export const newSourceRequest = (values: SourceValues, storeCode: string, draft: Flag): NewSourceRequest => {
  const typed = newSkus(values)
  const skus = sentSourceSkus(typed, skuTerms(values)).map((sku, i) => ({
    ...sku,
    productSpecs: typed[i].productSpecs,
  }))
  const { addr, lng, lat } = values.location
  return {
    ...sourceFields(values, skus),
    ...(isVirtualKind(values.kind) && addr && { address: addr, lng, lat }),
    storeCode,
    sourceType: values.sourceType,
    draft,
  }
}

const pick = (skus: SentSku[], ...fields: (keyof SentSku)[]) =>
  skus.map(sku => Object.fromEntries(fields.map(field => [field, sku[field]])))

const COMMISSIONS = ['sharePartnerBonus', 'causePartnerBonus'] as const

export const editRequests = (
  values: SourceValues,
  source: SourceRecord,
): { info: SourceInfoRequest; stock: SourceSkusRequest; price: SourceSkusRequest } => {
  const skus = sentSourceSkus(values.skuArr, skuTerms(values))
  const { code: productCode, unit, delayHours } = source
  const locked = values.isLockInrewardBonus ? (['price', 'suggestedPrice', ...COMMISSIONS] as const) : []
  const prices = pick(skus, 'price', 'suggestedPrice', 'properties', 'damagePrice', ...COMMISSIONS)
  return {
    info: {
      ...sourceFields(values, pick(skus, 'name', 'url', 'properties', 'weight', ...locked)),
      productCode,
      unit,
      delayHours,
    },
    stock: { productCode, skus: JSON.stringify(pick(skus, 'stock', 'properties')) },
    price: { productCode, skus: JSON.stringify(prices) },
  }
}
