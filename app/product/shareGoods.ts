import { PAGES } from '../core/config'
import { ask } from '../core/dialog'
import type { ClerkRole } from '../core/types/card'
import type { GoodsEvent } from '../core/types/goods'
import { goodsCover } from '../core/utils/goodsMedia'
import { isWechatReady, sendToWechat } from '../core/wechatShare'

export interface GoodsShare {
  event: GoodsEvent
  /** What the sharer is in the selling enterprise; -1 for nothing. */
  role: ClerkRole | -1
  /** From a card's goods list: its owner, and whether the card is the sharer's own. */
  parentUserId?: string
  isMineClerk?: boolean
  /** The goods went out; called once a share. */
  onShared: () => void
}

/** Lets the user share goods. */
export const shareGoods = ({ event, onShared }: GoodsShare): void => {
  const { title, description, fileJson, code } = event
  const send = async (scene: 'session' | 'timeline') => {
    if (!(await isWechatReady())) return
    const webpageUrl = `${PAGES}/commodityShare?eventCode=${encodeURIComponent(code)}`
    sendToWechat(scene, { type: 'news', title, description, webpageUrl, thumbImage: goodsCover(fileJson) })
    onShared()
  }
  ask({
    sheet: true,
    title: '分享商品',
    buttons: [
      { label: '微信好友', onPress: () => send('session') },
      { label: '朋友圈', onPress: () => send('timeline') },
    ],
    onDismiss: () => {},
  })
}
