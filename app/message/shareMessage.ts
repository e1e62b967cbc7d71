/** Converts the data of a share panel into the record that is sent in a chat. */
import type { ImShareMessage, ImShareType } from '../core/types/im'
import { isVideo, toUrl, videoShotImg } from '../core/utils/mediaAddress'
import { fen2yuan } from '../core/utils/money'

export interface ShareRequest {
  type?: string
  data?: Record<string, any> | null
  extraData?: Record<string, any>
  imgUrl?: string | null
  titleString?: string
  goBackKey?: string
  /** A note that the sender has added. */
  shareTextMessage?: string
  userCode?: string
  eventCode?: string
  clerkCode?: string
}

const SHARE_TYPES = new Map<unknown, ImShareType>([
  ['clerk', 'shareCard'],
  ['estate', 'shareMerchant'],
  ['merchant', 'shareMerchant'],
  ['pullLive', 'shareLive'],
  ['pushLive', 'shareLive'],
  ['shopProduct', 'shareGoods'],
  ['estateProject', 'shareGoods'],
  ['layout', 'shareGoods'],
  ['dynamic', 'shareDynamic'],
  ['learning_voice', 'shareLearn'],
])

/** The deposit that marks a real estate project without anything on sale. */
export const NO_DEPOSIT = 999_999

export const judgeShareType = (sourceType?: string): ImShareType | '' => SHARE_TYPES.get(sourceType) ?? ''

/** The address of a picture, or of the cover of a video. */
export const stillOf = (address: unknown): string => {
  if (typeof address !== 'string') return ''
  return isVideo(address) ? videoShotImg(toUrl(address)) : address
}

const pick = (record: Record<string, any> | undefined, fields: string) =>
  Object.fromEntries(fields.split(' ').map(field => [field, record?.[field] ?? '']))

const fieldsOf: Record<ImShareType, (data: Record<string, any>, request: ShareRequest) => object> = {
  shareGoods(data, { type, eventCode = '', clerkCode = '' }) {
    const price = data.onshelf?.onshelfSkus?.[0]?.price
    const { orderLogisticsTemple: _freight, ...product } = data.product ?? {}
    return {
      ...pick(data, 'typeCodeName title code'),
      name: data.merchant?.name || data.storeName || '',
      minPrice: data.minPrice || price || 0,
      product: data.product ? product : null,
      merchant: data.merchant ?? null,
      eventCode,
      clerkCode,
      ...(type === 'estateProject' && {
        depositPrice: data.depositPrice ?? (price === undefined ? NO_DEPOSIT : fen2yuan(price, true)),
      }),
    }
  },
  shareMerchant: data =>
    pick(data, 'headimg name intro hot hotRankLocal tagRankLocal userId code addr tagName'),
  shareCard: (data, { shareTextMessage = '' }) => ({ data: { ...data, shareTextMessage } }),
  shareLive: (data, { extraData, clerkCode }) => (extraData ? { ...data, ...extraData, clerkCode } : {}),
  shareDynamic: (data, { extraData }) => ({
    ...pick(data, 'title description id merchantCode'),
    headimg: data.merchant?.headimg || extraData?.headimg || '',
    merchantName: data.merchant?.name || extraData?.name || '',
  }),
  shareLearn: data => pick(data.data, 'id title media reading icon jumpUrl context pid'),
}

export const shareMessageBody = (request?: ShareRequest | null): ImShareMessage => {
  if (!request || !Object.keys(request).length) return {}
  const { type = '', data, titleString = '', goBackKey = '', shareTextMessage = '', userCode } = request
  const shareType = judgeShareType(type)
  const picture = request.imgUrl || data?.merchant?.headimg || data?.fileUrls?.[0] || data?.headimg || ''
  return {
    titleString,
    type,
    imgUrl: stillOf(picture),
    ...(isVideo(picture) && { media: 'video' }),
    sharePage: goBackKey,
    shareType,
    shareTextMessage,
    ...(userCode && { userCode }),
    ...(shareType && data && fieldsOf[shareType](data, request)),
  }
}

/** The picture or video in the preview of something to share. */
export const showShowImageUrlMp4 = ({ type, data, imgUrl }: ShareRequest): string => {
  const shareType = judgeShareType(type)
  if (shareType === 'shareCard') return data?.merchantHeadimg || data?.headimg || ''
  return (shareType === 'shareDynamic' && data?.fileUrls?.[0]) || imgUrl || ''
}

export const showShowImageUrl = (request: ShareRequest): string =>
  stillOf(showShowImageUrlMp4(request)) || request.data?.merchant?.headimg || ''
