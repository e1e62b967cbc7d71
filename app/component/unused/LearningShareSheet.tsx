import { useRef } from 'react'
import type { ShareContentType } from '../../core/types/share'
import type { LearningShare } from '../../core/utils/learningShare'
import { SharePanel, type SharePanelHandle } from '../shareModule/SharePanel'
import { ShareSheetView } from '../shareModule/ShareSheetView'
import { friend, link, moments } from '../shareModule/shareTargets'
import { useSharing } from '../shareModule/useSharing'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  type?: ShareContentType
  id?: string | number
  /** Address of the item's page. */
  url?: string
  titleString?: string
  /** The enterprise that published the item. */
  codeString?: string
  imgUrl?: string
  shareData?: Partial<LearningShare>
  /** Closes the sheet. */
  onPress?: (() => void) | null
}

/** A small sheet that shares one item of the learning garden. */
export function LearningShareSheet({
  type = 'learning_voice',
  shareData = {},
  id = shareData.id,
  url = shareData.url,
  titleString = '学习园地',
  codeString = shareData.merchantCode,
  imgUrl,
  onPress,
}: Props) {
  const { close } = useSharing(onPress)
  const panel = useRef<SharePanelHandle>(null)
  return (
    <>
      <ShareSheetView
        header={<AppText style={{ fontSize: 14, color: colors.main }}>分享</AppText>}
        targets={[...(shareData.shareWxMin ? [friend] : []), moments, link]}
        onChannel={channel => panel.current?.mainHandle(channel)}
        onCancel={close}
      />
      <SharePanel
        ref={panel}
        type={type}
        titleString={titleString}
        descriptionString={shareData.title}
        imgUrl={imgUrl}
        merchantCode={codeString}
        data={{ id, title: shareData.title, data: { ...shareData, url } }}
        onClose={close}
      />
    </>
  )
}
