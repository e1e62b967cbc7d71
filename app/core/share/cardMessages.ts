/** What goes out when a business card is shared. Each function answers null when it cannot be had. */

import { APP_NAME, wxAppId, wxMinId } from '../appConstants'
import { shareCalls } from '../calls/share'
import { copyText } from '../copyText'
import { encode } from '../httpClient'
import { service } from '../service'
import type { ShareParamsRecord } from '../types/share'
import type { WechatMessage } from '../types/wechat'
import { resizeImg } from '../utils/mediaAddress'
import { h5Link } from './h5Link'
import { miniProgramUrls } from './miniProgramUrls'
import { sharerParams } from './sharer'
import { miniProgramCard } from './wechatSender'

export interface SharedCard {
  id: string
  /** The owner of the card, and his user code. */
  userId?: string
  userCode: string
  /** Code of the card's enterprise. */
  codeString?: string
  titleString: string
  descriptionString: string
  imgUrl: string
  headImg: string
  /** Id of the note that goes with the card. */
  extendId?: string | null
  /** 1: the mini program shows its cover for phones. */
  cover: number
  data?: { merchantName?: string; merchantBgUrls?: string[] } | null
}

const { getBatchId, wxmlShareCodeV2 } = service({
  getBatchId: shareCalls.getBatchId,
  wxmlShareCodeV2: shareCalls.wxmlShareCodeV2,
})

const { MINIMERCHANT, MARCHANTURLS, DEFAULT_IMAGE } = miniProgramUrls

/** The long query that a page needs without a batch id. */
const tail = (batchShare: string) => `&fromApp=true&wxAppId=${wxAppId}&batchShare=${batchShare}`

/** The shop of the card, as a mini-program card. It goes out without a batch id too. */
export const cardShopMessage = async (card: SharedCard): Promise<WechatMessage> => {
  const { id, userCode, codeString = '', imgUrl, data } = card
  const { batchShare, higherLevelCode } = sharerParams()
  const record = {
    higherLevelCode,
    clerk_code: userCode,
    workerId: id,
    batchShare,
    merchantCode: codeString,
    type: 'clerk',
    appUrl: 'merchant',
    fromApp: true,
    wxAppId,
  }
  const { success, data: batchId } = await getBatchId(record)
  const query = success && batchId ? `batchId=${batchId}` : encode(record)
  const name = data?.merchantName || '企业'
  const [picture] = data?.merchantBgUrls ?? []
  return miniProgramCard({
    title: name,
    description: name,
    thumbImage: picture ? resizeImg(picture, 500, 400, 'fill') : imgUrl || DEFAULT_IMAGE,
    path: `${MINIMERCHANT.clerkShop}?${query}`,
    userName: wxMinId,
  })
}

/** The card itself, as a mini-program card. */
export const cardMessage = async (card: SharedCard): Promise<WechatMessage | null> => {
  const { id, userId, userCode, titleString, descriptionString, imgUrl, extendId, cover } = card
  const { batchShare, higherLevelCode } = sharerParams()
  const record: ShareParamsRecord = {
    batchShare,
    workerId: id,
    shareId: id,
    shearId: extendId,
    shareType: 'merchant_clerk_shop',
    appUrl: 'merchant',
    userId,
    image: imgUrl,
    title: titleString,
    content: descriptionString,
    extendId,
    higherLevelCode,
    clerk_code: userCode,
    ...(cover === 1 && { cover: 'phone' }),
  }
  const code = await wxmlShareCodeV2(record)
  const saved = code.success ? await getBatchId(record) : null
  if (!code.success || !saved?.success) return null
  return miniProgramCard({
    title: titleString,
    description: descriptionString,
    // A new enterprise has no pictures yet.
    thumbImage: imgUrl || DEFAULT_IMAGE,
    path: saved.data ? `${MINIMERCHANT.clerk}?batchId=${saved.data}` : code.data.path + tail(batchShare),
    userName: wxMinId,
  })
}

/** The card's web page, as a link. With `copies` the page's long address goes onto the clipboard too. */
export const cardLinkMessage = async (card: SharedCard, copies: boolean): Promise<WechatMessage | null> => {
  const { id, userCode, titleString, descriptionString, headImg, extendId } = card
  const { batchShare, higherLevelCode, installApp } = sharerParams()
  const record = {
    batchShare,
    shareCtx: APP_NAME,
    sharePath: 'cardsIndex',
    cardId: id,
    higherLevelCode,
    shearId: extendId,
    installApp,
    clerkCode: userCode,
  }
  const credit = { [copies ? 'clerkCode' : 'clerk_code']: userCode }
  const query = { cardId: id, shearId: extendId, higherLevelCode, ...credit }
  const link = await h5Link({ sharePath: 'cardsIndex', record, query })
  if (link === null) return null
  if (copies) await copyText(link, '已复制分享链接')
  const { success, data: batchId } = await getBatchId(record)
  if (!success || !(batchId || link)) return null
  return {
    type: 'news',
    title: titleString,
    description: descriptionString,
    webpageUrl: batchId ? `${MARCHANTURLS.clerk}?batchId=${batchId}` : link + tail(batchShare),
    thumbImage: resizeImg(headImg, 150, 150, 'fill'),
  }
}
