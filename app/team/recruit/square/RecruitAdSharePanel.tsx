import { ShareSheetView } from '../../../component/shareModule/ShareSheetView'
import { friend, poster } from '../../../component/shareModule/shareTargets'
import { useSharing } from '../../../component/shareModule/useSharing'
import { AppText } from '../../../component/text/AppText'
import { colors } from '../../../component/theme'
import { wxMinAppIdMerchant } from '../../../core/appConstants'
import { openView } from '../../../core/routing/open'
import { isWechatReady, miniProgramCard, sendToWechat } from '../../../core/share/wechatSender'
import type { StaffingAd } from '../calls'

export const ADVERT_PAGE = 'pages/tabBar_index/recruit/detail/recruit_detail'

interface Props {
  data?: StaffingAd
  imgUrl: string
  /** Closes the panel. */
  onPress?: () => void
  onPressShareSuccess?: () => void
}

const TARGETS = [
  { ...poster, label: '分享海报' },
  { ...friend, label: '分享到微信' },
]

/** Shares an advert. It stands at the bottom of its holder's layer. */
export function RecruitAdSharePanel({ data, imgUrl: thumbImage, onPress, onPressShareSuccess }: Props) {
  const { close } = useSharing(onPress)
  const share = async (channel: string) => {
    if (!data) return
    if (channel === 'poster') return openView('TeamRecruitShare', { data })
    close()
    if (!(await isWechatReady())) return
    const { id, description } = data
    const card = { title: description, description, thumbImage, path: `${ADVERT_PAGE}?id=${id}` }
    if (await sendToWechat('session', miniProgramCard({ ...card, userName: wxMinAppIdMerchant })))
      onPressShareSuccess?.()
  }
  return (
    <ShareSheetView
      header={<AppText style={{ color: colors.main }}>分享</AppText>}
      targets={TARGETS}
      onChannel={share}
      onCancel={close}
    />
  )
}
