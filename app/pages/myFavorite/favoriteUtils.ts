import type { SharePanelProps } from '../../component/shareModule/SharePanel'
import type { Favourite } from '../../core/calls/favourites'
import type { touchRouterWechat } from '../../core/routing/wechatRoute'
import type { User } from '../../core/types/user'
import { goodsMedia } from '../../core/utils/goodsMedia'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { blocksOf } from '../../core/utils/newsBlocks'
import { judgeIsEstate } from '../../core/utils/productLabels'

/** True while a favourite is valid; false once its target has expired or is gone. */
export const overDueByInfoStatus = ({ typeName, info }: Favourite): boolean => {
  if (!info) return false
  switch (typeName) {
    case 'event':
      return info.status === 1 && info.productStatus === 1 && info.merchantStatus === 1
    case 'company':
      return info.status === 1 && info.hidden === 0
    case 'news':
      return info.status === 1
    default:
      return Boolean(info.status)
  }
}

/** The pictures of a post: its files, then one for each block that has one. */
export const getFileUrls = (json?: string, fileUrls?: string[] | null): string[] => [
  ...(fileUrls ?? []),
  ...blocksOf({ json }).flatMap(({ type, kind, value, cover }) => {
    if (kind === 'picture') return value
    return (type === 'video' ? videoShotImg(value) : cover) || []
  }),
]

/** What `touchRouterWechat` needs to open a favourite. Without an enterprise's code it stays in the app. */
export const openingOf = ({ typeName, storeCode, info }: Favourite): Parameters<typeof touchRouterWechat> => {
  const { id, code, productTypeCode: typeCode } = info ?? {}
  if (typeName === 'company') return [code, 'home', { key: 'GuideRealEstate', code }]
  if (typeName === 'news') return [storeCode, 'news', { key: 'MerchantNewsDetail', newsId: id }]
  return [storeCode, 'event', { key: judgeIsEstate(typeCode), eventCode: code, typeCode }]
}

/** What the share panel is given for a favourite. */
export const shareInputsOf = (
  { typeName, storeCode, storeName, storeImg, info }: Favourite,
  user: Pick<User, 'id' | 'merchantCode'> | null,
): SharePanelProps => {
  if (typeName === 'company') {
    const headimg = info?.bgs?.[0] ?? ''
    return {
      type: 'merchant',
      titleString: info?.name,
      descriptionString: '企业详情',
      imgUrl: headimg,
      merchantCode: info?.code,
      userId: user?.id,
      data: { ...info, headimg },
    }
  }
  if (typeName === 'news') {
    return {
      type: 'dynamic',
      titleString: storeName || '商家',
      descriptionString: info?.description,
      imgUrl: getFileUrls(info?.json, info?.fileUrls).at(-1) ?? storeImg ?? '',
      userId: user?.id ?? '',
      data: { ...info },
      extraData: { merchantCode: storeCode, codeString: user?.merchantCode, userId: user?.id },
    }
  }
  return {
    type: 'shopProduct',
    titleString: info?.title,
    descriptionString: '商品详情',
    imgUrl: goodsMedia(info?.fileJson).illustration[0] ?? '',
    eventCode: info?.code,
    activityType: info?.eventInfo?.typeCode,
    merchantCode: storeCode,
    userId: info?.eventInfo?.merchant?.userId,
    data: {
      ...info,
      ...info?.eventInfo,
      storeCode,
      storeName,
      product: { ...info?.eventInfo?.product, typeCode: info?.productTypeCode },
    },
  }
}
