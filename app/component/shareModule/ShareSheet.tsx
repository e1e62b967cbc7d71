import { Component } from 'react'
import { isWechatReady, sendToWechat } from '../../core/share/wechatSender'
import type { ShareChannel } from '../../core/types/share'
import type { WechatMessage, WechatScene } from '../../core/types/wechat'
import { AppText } from '../text/AppText'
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
export class ShareSheet extends Component<Props> {
  private closing?: ReturnType<typeof setTimeout>

  componentWillUnmount() {
    clearTimeout(this.closing)
  }

  private async share(scene: WechatScene) {
    const { title = '', description = '', thumbImage = '', webpageUrl = '', imageUrl = '' } = this.props
    const message: WechatMessage = this.props.isImage
      ? { type: 'imageUrl', title, description, imageUrl }
      : { type: 'news', title, description, webpageUrl, thumbImage }
    this.props.onPress?.()
    if (await isWechatReady()) sendToWechat(scene, message)
  }

  shareToFriend = () => this.share('session')

  shareToPYQ = () => this.share('timeline')

  Cencel = () => {
    const { onPress } = this.props
    if (!onPress) return
    clearTimeout(this.closing)
    this.closing = setTimeout(onPress, 1)
  }

  private choose = (channel: ShareChannel) => {
    if (channel === 'Friend') this.shareToFriend()
    else this.shareToPYQ()
  }

  render() {
    return (
      <ShareSheetView
        header={<AppText style={{ fontSize: 16, color: '#848484' }}>分享到</AppText>}
        targets={[friend, moments]}
        onChannel={this.choose}
        onCancel={this.Cencel}
      />
    )
  }
}
