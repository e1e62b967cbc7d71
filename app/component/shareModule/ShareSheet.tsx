import { isWechatReady, sendToWechat } from '../../core/share/wechatSender'
import type { WechatMessage, WechatScene } from '../../core/types/wechat'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { ShareSheetView } from './ShareSheetView'
import { friend, moments } from './shareTargets'

interface Props {
  title?: string
  description?: string
  thumbImage?: string
  webpageUrl?: string
  imageUrl?: string
  /** Shares the picture at `imageUrl`, not the link. */
  isImage?: boolean
  /** Closes the sheet. */
  onPress?: (() => void) | null
}

/** Shares one picture or one link with WeChat. */
export function ShareSheet({
  title = '',
  description = '',
  thumbImage = '',
  webpageUrl = '',
  imageUrl = '',
  isImage,
  onPress,
}: Props) {
  const share = async (scene: WechatScene) => {
    const message: WechatMessage = isImage
      ? { type: 'imageUrl', title, description, imageUrl }
      : { type: 'news', title, description, webpageUrl, thumbImage }
    onPress?.()
    if (await isWechatReady()) sendToWechat(scene, message)
  }
  return (
    <ShareSheetView
      header={<AppText style={{ fontSize: 16, color: colors.muted }}>分享到</AppText>}
      targets={[friend, moments]}
      onChannel={channel => share(channel === 'Friend' ? 'session' : 'timeline')}
      onCancel={() => onPress?.()}
    />
  )
}
