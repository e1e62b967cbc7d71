import { createRef } from 'react'
import { COVER } from '../../component/shareModule/ShareCover'
import { wxMinId } from '../../core/appConstants'
import { shareCalls } from '../../core/calls/share'
import { openApp } from '../../core/native/openApp'
import type { Capturable } from '../../core/native/types'
import { uploadFile } from '../../core/objectStorage/upload'
import { service } from '../../core/service'
import { referrerCode } from '../../core/share/creditedCode'
import { goodsPagePath, goodsWebAddress } from '../../core/share/goodsLinks'
import { pictureOf } from '../../core/share/pictureOf'
import { isWechatReady, miniProgramCard, sendToWechat } from '../../core/share/wechatSender'
import { toast } from '../../core/toast'
import type { WechatMessage, WechatScene } from '../../core/types/wechat'
import { resizeImg } from '../../core/utils/mediaAddress'

export interface SharedGoods {
  titleString?: string
  descriptionString?: string
  /** Without a picture nothing is sent to WeChat. */
  imgUrl?: string
  /** Both are the code of the offer: the first for a card in a chat, the second for links. */
  eventCode?: string
  productCode?: string
  activityType?: string
  /** The owner of the selling enterprise. */
  userId?: string
  merchantCode?: string
  isStaff?: number
  onProcess?: (status: 'loading' | 'content') => void
  /** Called a moment after the share was handed over, and when WeChat says that it went out. */
  onPressShareSuccess?: () => void
}

const { getShareProductPyqUrl, aliyun_short_url_captcha } = service(shareCalls)

const FAILED = '分享失败，请稍后再试！'
const SUCCESS_DELAY = 2000

/** Shares one offer without a panel. Its owner draws the hidden card, of which it takes the picture. */
export class ProductShareWorker {
  /** Ref of the hidden card. */
  readonly cover = createRef<Capturable>()
  private snapshot = ''
  private timer?: ReturnType<typeof setTimeout>
  private isStopped = false

  constructor(public goods: SharedGoods) {}

  stop = (): void => {
    this.isStopped = true
    clearTimeout(this.timer)
  }

  private get link() {
    return { ...this.goods, sharePath: 'commodityShare' }
  }

  private get texts() {
    return { title: this.goods.titleString ?? '', description: this.goods.descriptionString ?? '' }
  }

  /** Shares to a friend, with a snapshot of the card. */
  shareProductView = async (): Promise<void> => {
    this.goods.onProcess?.('loading')
    this.snapshot = await pictureOf(this.cover, COVER).catch(() => '')
    await this.getShareUrlInfoFriend()
  }

  /** Shares to a friend, with an uploaded copy of the last snapshot. */
  uploadFile = async (): Promise<void> => {
    if (this.snapshot)
      this.snapshot = (await uploadFile(this.snapshot, 'user/share/product')).data?.url || this.snapshot
    await this.getShareUrlInfoFriend()
  }

  getShareUrlInfoFriend = (): Promise<void> =>
    this.share('session', async (code, imgUrl) => {
      const path = await goodsPagePath(this.link, code)
      const thumbImage = this.snapshot || imgUrl
      return path ? miniProgramCard({ ...this.texts, thumbImage, path, userName: wxMinId }) : null
    })

  getShareUrlInfoPYQ = (): Promise<void> =>
    this.share('timeline', async (code, imgUrl) => {
      this.snapshot = ''
      const webpageUrl = await goodsWebAddress(this.link, code)
      const thumbImage = resizeImg(imgUrl, 150, 150, 'fill')
      return webpageUrl ? { type: 'news', ...this.texts, webpageUrl, thumbImage } : null
    })

  /** Shares by text message, whose link credits a user code; answers whether the phone's composer opened. */
  shareByText = async (inviteCode: string): Promise<boolean> => {
    const { productCode: id, userId, titleString } = this.goods
    const long = await getShareProductPyqUrl({ type: 'merchantProduct', id, userId, inviteCode })
    const short = long.success && long.data ? await aliyun_short_url_captcha(long.data) : long
    if (!short.success) toast(FAILED)
    if (!short.success || !short.data) return false
    const text = `${titleString ? `${titleString}，` : ''}查看产品活动详情可点击${short.data}`
    const isOpen = await openApp(`sms:?body=${encodeURIComponent(text)}`)
    if (isOpen) this.succeedSoon()
    return isOpen
  }

  private async share(
    scene: WechatScene,
    compose: (referrer: string, imgUrl: string) => Promise<WechatMessage | null>,
  ) {
    const { imgUrl, onProcess } = this.goods
    if (!imgUrl) {
      onProcess?.('content')
      return toast('没有可分享内容')
    }
    onProcess?.('loading')
    const referrer = await referrerCode(this.goods)
    const message = referrer === null ? null : await compose(referrer, imgUrl)
    onProcess?.('content')
    if (referrer !== null && !message) toast(FAILED)
    if (!message || !(await isWechatReady())) return
    this.succeedSoon()
    sendToWechat(scene, message).then(isSent => isSent && this.succeed())
  }

  private succeed = () => {
    if (!this.isStopped) this.goods.onPressShareSuccess?.()
  }

  private succeedSoon() {
    clearTimeout(this.timer)
    this.timer = setTimeout(this.succeed, SUCCESS_DELAY)
  }
}
