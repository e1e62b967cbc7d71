/** Form values become a request: here yuan turn into fen, and kilograms into grams. */
import type { Flag } from '../../../core/types/basics'
import { type CategoryEntry, NO_CATEGORY } from '../../../core/types/category'
import type { PlayType } from '../../../core/types/goods'
import { format } from '../../../core/utils/dates'
import { number, plainNumber } from '../../../core/utils/numbers'
import type { GoodsEventRequest } from '../calls'
import { activeTemplate, asksPenalty, type GoodsValues, type MediaValues } from './goodsValues'
import { fenOf, type SentSku, sentWeight, type TypedSku } from './typedSku'

export const DEFAULT_SPEC = { specCode: 'default', value: '默认' }

export const timeText = (time: Date | number): string => format(time, 'YYYY-MM-DD HH:mm:00')

export const mediaJson = ({ pictureList, videoList, detailPictureList }: MediaValues): string =>
  JSON.stringify({
    illustration: [...pictureList.filter(Boolean), ...videoList.slice(0, 1)],
    longPicture: detailPictureList,
  })

/** The categories as the platform takes them; undefined when the list holds only "no category". */
export const categoryJson = (list: CategoryEntry[]): string | undefined =>
  list.some(({ code }) => code === NO_CATEGORY) ? undefined : JSON.stringify(list.map(({ code }) => code))

/** The amounts of one SKU. */
export const sentAmounts = (sku: TypedSku, values: GoodsValues, play: PlayType) => ({
  price: fenOf(sku.price),
  ...(play === 'universalRebate' && { bonus: fenOf(sku.universalRebate_bonus) }),
  ...(play === 'inreward' && { bonus: fenOf(sku.bonus), managerBonus: fenOf(sku.managerBonus) }),
  ...(values.switchDiscounts === 1 && { discountPrice: fenOf(values.discountPrice) }),
  ...(values.kind === 'deposit' && { damagePrice: asksPenalty(values) ? fenOf(sku.damagePrice) : 0 }),
  ...(sku.referencePrice ? { referencePrice: fenOf(sku.referencePrice) } : {}),
})

/** Goods without specifications go out as one default SKU. */
export const sentSkus = (values: GoodsValues, play: PlayType): SentSku[] => {
  const { skuArr, single } = values
  const figures = (sku: TypedSku) => ({
    ...sentAmounts(sku, values, play),
    ...sentWeight(sku, activeTemplate(values)),
  })
  if (!skuArr.length)
    return [{ ...figures(single), stock: number(single.stock), productSpecs: [DEFAULT_SPEC], url: '' }]
  return skuArr.map(sku => ({
    ...figures(sku),
    stock: plainNumber(sku.stock),
    productSpecs: sku.productSpecs,
    url: sku.url ?? '',
  }))
}

export const addressText = (address: NonNullable<GoodsValues['addressData']>): string =>
  [address.provinceName, address.cityName, address.areaName, address.street].join('')

/**
 * The place to which buyers of goods for the store are led. The map may not have found a typed address: without any
 * point, buyers would see the enterprise's address instead.
 */
export const destinationOf = ({
  location,
  addressData,
}: Pick<GoodsValues, 'location' | 'addressData'>): GoodsValues['location'] => {
  if (!addressData?.lng || !addressData.lat) return location
  const { lng, lat } = addressData
  // A place that was picked after the address has given the address its point.
  const isPicked = lng === location.lng && lat === location.lat
  return isPicked ? location : { addr: addressText(addressData), lng, lat }
}

const deliveryFields = (
  values: GoodsValues,
): Partial<GoodsEventRequest> & Pick<GoodsEventRequest, 'addressType'> => {
  const { kind, location, addressData } = values
  const place = { address: location.addr, lng: location.lng, lat: location.lat }
  if (kind === 'logistics')
    return { addressType: 'user', ...place, logistictempCode: activeTemplate(values)?.code }
  if (kind !== 'service') return { addressType: 'none' }
  const { lng, lat } = destinationOf(values)
  return {
    addressType: 'merchant',
    ...place,
    ...(addressData && { ...addressData, address: addressText(addressData), lng, lat }),
    autoFinishTime: number(values.autoFinishTime),
  }
}

export const goodsRequest = (
  values: GoodsValues,
  { play, storeCode, draft }: { play: PlayType; storeCode: string; draft: Flag },
  now = Date.now(),
): GoodsEventRequest => ({
  title: values.title,
  description: values.description,
  tagCode: values.tagCode,
  tagName: values.tagName,
  eventFileJson: mediaJson(values),
  productFileJson: mediaJson(values),
  startTime: timeText(now),
  endTime: timeText(values.endTime),
  returnAble: values.switchSalesReturn,
  autoDrawback: 1,
  productTypeCode: values.kind,
  numPerUser: 0,
  storeCode,
  draft,
  categoryCodes: categoryJson(values.categoryList),
  skus: JSON.stringify(sentSkus(values, play)),
  ...deliveryFields(values),
})
