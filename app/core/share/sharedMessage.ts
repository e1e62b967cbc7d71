import { wxMinAppIdMerchant, wxMinIdTLYJ } from '../appConstants'
import type { MiniProgramPages, Share, ShareContentType } from '../types/share'
import { resizeImg } from '../utils/mediaAddress'
import { truncatedString } from '../utils/texts'
import { miniProgramUrls } from './miniProgramUrls'
import type { ShareRequest } from './shareContentToWx'
import { cardPage } from './sharedRecord'

const LONGEST_DESCRIPTION = 50

const { MINI_PROGRAMMER_URL, MINIMERCHANT, MARCHANTURLS } = miniProgramUrls

/** The pages of an enterprise's own mini program that show the same things. */
const DIRECT: Partial<Record<ShareContentType, keyof MiniProgramPages>> = {
  clerk: 'clerk',
  shopProduct: 'event',
  merchant: 'home',
  dynamic: 'news',
  pushLive: 'live',
  pullLive: 'live',
}

const thumbnail = ({ channel, props }: Share): string => {
  const { data, imgUrl, headImg } = props
  const large = (picture: unknown) => resizeImg(picture, 500, 400, 'fill')
  if (channel === 'clerkShop' && data?.merchantBgUrls?.[0]) return large(data.merchantBgUrls[0])
  if (channel === 'clerkShop') return imgUrl || resizeImg(headImg, 150, 150, 'fill')
  if (channel === 'PYQ' || channel === 'Url') return resizeImg(headImg || imgUrl, 150, 150, 'fill')
  return channel === 'Friend' ? large(imgUrl) : (imgUrl ?? '')
}

/** The page that the share opens, without the batch id. */
const place = ({ channel, props, program }: Share): Pick<ShareRequest, 'webpageUrl' | 'standWxMinId'> => {
  const { type, wxMinId = wxMinIdTLYJ } = props
  if (channel === 'clerkShop') return { webpageUrl: MINI_PROGRAMMER_URL[type] ?? MINIMERCHANT.clerkShop }
  if (channel !== 'Friend') return { webpageUrl: MARCHANTURLS[type] }
  const { mpId, sameSubject, sameSubjectPaths } = program
  const direct = DIRECT[type] && sameSubjectPaths[DIRECT[type]]
  return sameSubject && mpId && mpId !== wxMinId && direct
    ? { webpageUrl: direct, standWxMinId: mpId }
    : { webpageUrl: cardPage(type) }
}

/** What goes out, given the batch id of what it opens. `cover` is a picture made for this share. */
export const sharedMessage = (share: Share, batchId: string, cover = ''): ShareRequest => {
  const { type, titleString, descriptionString, wxMinId = wxMinIdTLYJ } = share.props
  const { webpageUrl, standWxMinId } = place(share)
  return {
    shareType: share.channel,
    type,
    title: titleString,
    description: truncatedString(descriptionString || '详情', LONGEST_DESCRIPTION),
    thumbImage: cover || thumbnail(share),
    webpageUrl: `${webpageUrl}?batchId=${batchId}`,
    wxMinId: MINI_PROGRAMMER_URL[type] ? wxMinId : wxMinAppIdMerchant,
    standWxMinId,
  }
}
