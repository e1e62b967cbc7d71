import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { wxMinId } from '../../core/appConstants'
import { copyText } from '../../core/copyText'
import type { Capturable } from '../../core/native/types'
import { openView } from '../../core/routing/open'
import { referrerCode } from '../../core/share/creditedCode'
import { eventAttend } from '../../core/share/eventAttend'
import { goodsPagePath, goodsWebAddress, type SharedGoods } from '../../core/share/goodsLinks'
import { pictureOf } from '../../core/share/pictureOf'
import { isWechatReady, miniProgramCard, sendToWechat, wechatScene } from '../../core/share/wechatSender'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { ShareChannel } from '../../core/types/share'
import type { WechatMessage } from '../../core/types/wechat'
import { resizeImg } from '../../core/utils/mediaAddress'
import { COVER, ShareCover } from '../shareModule/ShareCover'
import { ShareGoodsHeader } from '../shareModule/ShareGoodsHeader'
import { ShareSheetView } from '../shareModule/ShareSheetView'
import { friend, link, moments, poster } from '../shareModule/shareTargets'
import { useSharing } from '../shareModule/useSharing'

interface Props extends Partial<SharedGoods> {
  data?: GoodsEvent | null
  titleString?: string
  descriptionString?: string
  /** Picture of the goods; without one nothing is shared. */
  imgUrl?: string
  /** The owner of the selling enterprise. */
  userId?: string
  /** The channels, by their places: 0 海报, 1 微信, 2 朋友圈, 3 链接. */
  shareType?: number[]
  /** What the sharer is in the enterprise, and whether he is one of its partners. */
  isStaff?: number
  isMineClerk?: boolean
  /** "layout" shares `layoutData`, a house layout, in place of the goods. */
  shareProductType?: string
  layoutData?: { id: string | number; price?: number } | null
  onProcess?: (status: 'loading' | 'content') => void
  onPress?: () => void
  onPressShareSuccess?: () => void
}

const CHANNELS = [poster, friend, moments, link]

/** Shares one offer under links that the platform makes. It stands at the bottom of its parent's layer. */
export function ProductSharePanel(props: Props) {
  const { data, titleString = '', descriptionString = '', imgUrl = '', shareType = [0, 1, 2, 3] } = props
  const { isStaff, isMineClerk, layoutData, onProcess, onPressShareSuccess } = props
  const { close, once } = useSharing(props.onPress)
  const cover = useRef<Capturable>(null)
  if (!data) return null

  const layout = props.shareProductType === 'layout' ? layoutData : null
  const goods = { sharePath: 'commodityShare', ...props, layoutId: layout?.id }

  const card = async (code: string): Promise<WechatMessage | null> => {
    const path = await goodsPagePath(goods, code)
    if (!path) return null
    const picture = await pictureOf(cover, COVER).catch(() => resizeImg(imgUrl, 500, 400, 'fill'))
    const texts = { title: titleString, description: descriptionString }
    return miniProgramCard({ ...texts, thumbImage: picture, path, userName: wxMinId })
  }

  const page = async (code: string, copies: boolean): Promise<WechatMessage | null> => {
    const webpageUrl = await goodsWebAddress(goods, code)
    if (!webpageUrl) return null
    if (copies) await copyText(webpageUrl, '已复制分享链接')
    const thumbImage = resizeImg(imgUrl, 150, 150, 'fill')
    return { type: 'news', title: titleString, description: descriptionString, webpageUrl, thumbImage }
  }

  const send = async (channel: ShareChannel, code: string) => {
    const message = await (channel === 'Friend' ? card(code) : page(code, channel === 'Url'))
    if (!message) return toast('分享失败，请稍后再试！')
    sendToWechat(wechatScene(channel), message)
    eventAttend(data)
    if (channel !== 'Url') onPressShareSuccess?.()
    close()
  }

  const share = async (channel: ShareChannel) => {
    if (!imgUrl) return toast('没有可分享内容')
    if (channel === 'poster') {
      openView('SharePoster', { productData: data })
      return close()
    }
    if (!(await isWechatReady())) return close()
    onProcess?.('loading')
    const code = await referrerCode(props)
    if (code !== null) await send(channel, code)
    onProcess?.('content')
  }

  return (
    <View style={styles.panel}>
      <ShareSheetView
        floating
        header={<ShareGoodsHeader data={data} isMineClerk={isMineClerk} isStaff={isStaff} />}
        targets={shareType.flatMap(place => CHANNELS[place] ?? [])}
        onChannel={channel => once(() => share(channel))}
        onCancel={close}
      />
      <ShareCover
        view={cover}
        withRange
        content={{
          type: layout ? 'layout' : 'shopProduct',
          data,
          extraData: { price: layout?.price, estatePanoramicUrl: imgUrl },
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ panel: { width: '100%' } })
