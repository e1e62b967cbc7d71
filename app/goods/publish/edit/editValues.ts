/** A record becomes form values, and these a request again: the two places where an edit changes units. */
import { UNSORTED } from '../../../core/types/category'
import type { GoodsEvent, PlayType } from '../../../core/types/goods'
import { fen2yuan, g2kg } from '../../../core/utils/money'
import { number } from '../../../core/utils/numbers'
import { returnAbleOf } from '../../../core/utils/returnAble'
import { playSkus } from '../../../product/skuMap'
import type { GoodsEditRequest } from '../calls'
import { categoryJson, mediaJson, sentAmounts, timeText } from '../rules/goodsRequest'
import { emptyValues, type GoodsValues, mediaValues } from '../rules/goodsValues'
import { type SentSku, sentWeight, type TypedSku } from '../rules/typedSku'

const skusOf = (record: GoodsEvent): TypedSku[] =>
  (record.onshelf?.onshelfSkus ?? []).map(({ properties, name, url, price }, i) => {
    const source = record.product.skus.at(i)
    const play = playSkus(record).at(i)
    return {
      properties,
      name,
      url,
      price: fen2yuan(price),
      referencePrice: play?.referencePrice ? fen2yuan(play.referencePrice) : '',
      stock: String(source?.stock ?? ''),
      damagePrice: fen2yuan(source?.damagePrice),
      channelPrice: source && fen2yuan(source.price),
      weight: source?.weight ? g2kg(source.weight) : '',
      ...(record.typeCode === 'universalRebate' && { bonus: fen2yuan(play?.bonus) }),
      ...(record.typeCode === 'inreward' && {
        bonus: fen2yuan(play?.bonus),
        managerBonus: fen2yuan(play?.managerBonus),
      }),
    }
  })

const locationOf = ({
  product,
  merchant,
  address,
  lng = 0,
  lat = 0,
}: GoodsEvent): GoodsValues['location'] => {
  if (address) return { addr: address, lng, lat }
  const store = product.typeCode === 'service' ? product.store : merchant
  return { addr: store?.addr ?? '', lng: store?.lng ?? 0, lat: store?.lat ?? 0 }
}

/** The template is left out: the form reads it by itself. */
export const valuesOfEvent = (record: GoodsEvent): GoodsValues => {
  const { product } = record
  const discount = playSkus(record)[0]?.discountPrice
  const categories = (record.categoryCodes ?? []).filter(({ typeCode, name }) => typeCode && name)
  return {
    ...emptyValues(product.typeCode),
    ...mediaValues(record.fileJson),
    ...(record.endTime ? { endTime: new Date(record.endTime) } : {}),
    title: record.title ?? '',
    description: record.description ?? '',
    tagCode: record.tagCode ?? '',
    tagName: record.tagName ?? '',
    categoryList: categories.length
      ? categories.map(({ typeCode, name }) => ({ code: typeCode, name }))
      : [UNSORTED],
    skuArr: skusOf(record),
    switchDiscounts: discount ? 1 : 0,
    discountPrice: discount ? fen2yuan(discount) : '',
    switchSalesReturn: returnAbleOf(record) ?? 1,
    autoFinishTime: String(product.autoFinishTime || 1),
    location: locationOf(record),
  }
}

export const hasWriteOff = ({ addressType, product }: GoodsEvent): boolean =>
  addressType === 'merchant' && product.typeCode === 'service'

/** Published SKUs hold the 全民赚佣 commission in `bonus`; checks and requests read it under its own name. */
export const withSharerBonus = (sku: TypedSku): TypedSku => ({ ...sku, universalRebate_bonus: sku.bonus })

/** The SKUs of the request. */
export const editedSentSkus = (values: GoodsValues, play: PlayType, sendsWeights: boolean): SentSku[] =>
  values.skuArr.map(sku => ({
    properties: sku.properties,
    name: sku.name,
    url: sku.url ?? '',
    stock: number(sku.stock),
    ...sentAmounts(withSharerBonus(sku), values, play),
    ...(sendsWeights && sentWeight(sku, values.logisticstempleData)),
  }))

export const editRequest = (values: GoodsValues, record: GoodsEvent, skus: SentSku[]): GoodsEditRequest => {
  const { addr, lng, lat } = values.location
  return {
    eventCode: record.code,
    title: values.title,
    description: values.description,
    tagCode: values.tagCode,
    tagName: values.tagName,
    eventFileJson: mediaJson(values),
    returnAble: values.switchSalesReturn,
    categoryCodes: categoryJson(values.categoryList) ?? '[]',
    skus: JSON.stringify(skus),
    ...(values.endTime.getTime() !== record.endTime && { endTime: timeText(values.endTime) }),
    ...(hasWriteOff(record) && { autoFinishTime: number(values.autoFinishTime) }),
    ...(addr !== locationOf(record).addr && { address: addr, lng, lat }),
  }
}
