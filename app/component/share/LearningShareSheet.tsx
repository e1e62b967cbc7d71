import { View } from 'react-native'
import type { ShareChannel } from '../../core/types/share'
import type { LearningShare } from '../../core/utils/learningShare'
import { forwardLink, shareToWechat } from '../../core/wechatShare'
import { AppText } from '../AppText'
import { colors } from '../theme'
import { ShareSheetView } from './ShareSheetView'
import { friend, link, moments } from './shareTargets'

interface Props {
  url?: string
  titleString?: string
  /** Title of the item. */
  codeString?: string
  imgUrl?: string
  shareData?: LearningShare
  /** Closes the sheet. */
  onPress: () => void
}

/** Shares an item of the learning garden. */
export function LearningShareSheet({
  url = '',
  titleString = '学习园地',
  codeString = '',
  imgUrl = '',
  shareData,
  onPress,
}: Props) {
  const message = {
    type: 'news',
    title: titleString,
    description: codeString,
    webpageUrl: url,
    thumbImage: imgUrl,
  } as const

  const share = (channel: ShareChannel) => {
    onPress()
    if (channel === 'Url') forwardLink(message)
    else shareToWechat(channel === 'PYQ' ? 'timeline' : 'session', message)
  }

  return (
    <View style={{ width: '100%' }}>
      <ShareSheetView
        header={<AppText style={{ fontSize: 14, color: colors.main }}>分享</AppText>}
        targets={[...(shareData?.shareWxMin ? [friend] : []), moments, link]}
        onChannel={share}
        onCancel={onPress}
      />
    </View>
  )
}
