import { shareCalls } from '../../core/calls/share'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { cardLinkMessage, cardMessage, cardShopMessage, type SharedCard } from '../../core/share/cardMessages'
import { ownCode } from '../../core/share/sharer'
import { isWechatReady, sendToWechat, wechatScene } from '../../core/share/wechatSender'
import { toast } from '../../core/toast'
import type { ShareChannel } from '../../core/types/share'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { ShareSheetView } from './ShareSheetView'
import { cardShop, friend, link, moments, poster } from './shareTargets'
import { useSharing } from './useSharing'

interface Props extends Partial<SharedCard> {
  /** Adds the channel 海报. */
  productList?: boolean
  /** Closes the panel. */
  onPress?: (() => void) | null
  /** Called when WeChat says that the card was sent. */
  onPressShareSuccess?: (() => void) | null
}

const GREETING = '这是我的名片，请您惠存！'

const { clerk_update_share } = service({ clerk_update_share: shareCalls.clerk_update_share })

const messageFor = (channel: ShareChannel, card: SharedCard) => {
  if (channel === 'clerkShop') return cardShopMessage(card)
  return channel === 'Friend' ? cardMessage(card) : cardLinkMessage(card, channel === 'Url')
}

/** Shares one business card. The parent places it at the bottom of a layer. */
export function CardSharePanel({
  id = '',
  userCode = '',
  titleString = GREETING,
  descriptionString = GREETING,
  imgUrl = '',
  headImg = '',
  cover = 0,
  productList,
  onPress,
  onPressShareSuccess,
  ...rest
}: Props) {
  const { isHere, close, once } = useSharing(onPress)
  const card = { id, userCode, titleString, descriptionString, imgUrl, headImg, cover, ...rest }

  const openPoster = () => {
    const poster = { clerkId: id, merchantCode: card.codeString ?? '', templateType: 'merchantEvent' }
    openView('PosterEditor', { ...poster, higherLevelCode: ownCode() })
    close()
  }

  const share = async (channel: ShareChannel) => {
    if (!id) return
    if (channel === 'poster') return openPoster()
    if (!(await isWechatReady())) return close()
    const message = await messageFor(channel, card)
    // The user has closed the panel meanwhile.
    if (!isHere.current) return
    if (!message) return toast('分享失败，请稍后再试！')
    const answer = sendToWechat(wechatScene(channel), message)
    if (channel !== 'clerkShop') clerk_update_share(id)
    close()
    answer.then(sent => {
      if (sent && isHere.current) onPressShareSuccess?.()
    })
  }

  return (
    <ShareSheetView
      header={<AppText style={{ fontSize: 14, color: colors.main }}>分享</AppText>}
      targets={[cardShop, friend, moments, link, ...(productList ? [poster] : [])]}
      onChannel={channel => once(() => share(channel))}
      onCancel={close}
    />
  )
}
