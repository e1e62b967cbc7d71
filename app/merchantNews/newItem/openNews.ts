import { merchantCalls } from '../../core/calls/merchants'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { openView } from '../../core/routing/open'
import { openAddress } from '../../core/routing/openPage'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import type { NewsRecord, PermissionData } from '../../core/types/news'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { paramsOf } from './postFacts'

const { merchantStatus } = service({ merchantStatus: merchantCalls.merchantStatus })

/** Whether the enterprise of a live entry is broadcasting: 1 for yes. */
export interface LiveState {
  live: number
}

const openLive = async ({ merchantCode, merchantUserId }: Record<string, string>, extra?: LiveState) => {
  if (!merchantCode || !merchantUserId) return
  const isWanted = startOpening(`live ${merchantCode}`)
  const answer = extra ? null : await withSign(merchantStatus(merchantCode), isWanted)
  if (!isWanted()) return
  const state = answer?.success ? answer.data : null
  const room = { userId: merchantUserId, code: merchantCode }
  if (!(extra ?? state)?.live) touchRouterWechat(merchantCode, 'home', room)
  else QueryEnterpriseLiveBroadcastList(state?.isPrivate ? { ...room, isPrivate: 1 } : room)
}

/** Opens what an entry of a feed stands for. Another enterprise's things may open in its own mini program. */
export const newsItemOpenView = (
  post?: NewsRecord | null,
  extra?: LiveState,
  permissionData?: PermissionData | null,
): void => {
  if (!post) return
  const { merchantCode, userId, id = '' } = post
  const own = d.user?.merchantCode
  const inApp =
    !d.user || !merchantCode || (Boolean(own) && (own === merchantCode || own === permissionData?.code))
  const through = inApp ? undefined : merchantCode
  const source = { scene: 'news', sceneDT: id }
  const given = paramsOf(post)
  switch (post.action) {
    case 'clerk':
    case 'clerkHot':
    case 'clerkNew':
      return
    case 'merchant':
      touchRouterWechat(through, 'home', { userId, code: merchantCode, ...source })
      return
    case 'event': {
      const { eventCode, productTypeCode } = given
      if (!eventCode) return
      if (productTypeCode) openGoods(through, eventCode, productTypeCode)
      else openView('MerchantProduct', { eventCode, ...source })
      return
    }
    case 'live':
      openLive(given, extra)
      return
    case 'h5':
    case 'news':
      if (given.url) openAddress(given.url, '')
      return
    default:
      touchRouterWechat(through, 'news', { data: post, permissionData })
  }
}

const openGoods = (merchantCode: string | undefined, eventCode: string, typeCode: string) => {
  if (merchantCode) touchRouterWechat(merchantCode, 'event', { eventCode, typeCode })
  else openView(judgeIsEstate(typeCode), { eventCode })
}

/** Opens goods that are attached to a post. */
export const openEvent = ({ code, product, merchant }: GoodsEvent): void => {
  if (!code) return
  if (product?.typeCode) openGoods(merchant?.code, code, product.typeCode)
  else openView('MerchantProduct', { eventCode: code })
}

export const openPublisher = ({ merchant, merchantCode, userId }: NewsRecord): void => {
  // A smart card has no home page.
  if (merchant?.merchantType === '365') return
  touchRouterWechat(merchantCode, 'home', { userId, code: merchantCode, pageSelectIndex: 0 })
}

export const openPostLink = (url: string, is3D = false): void => openAddress(url, is3D ? '全景3D' : '')

export const openPostVideo = (url: string): void => openView('AliyunPlayView', { url, downLoadVideo: true })
