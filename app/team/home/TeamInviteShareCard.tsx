import Images from 'lucide-react-native/icons/images'
import UserPlus from 'lucide-react-native/icons/user-plus'
import UserRoundCog from 'lucide-react-native/icons/user-round-cog'
import { View } from 'react-native'
import { useSharing } from '../../component/shareModule/useSharing'
import { colors } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../core/types/card'
import { ownStoreCode } from '../lists'
import { look } from '../look'
import { ActionTile } from './ActionTile'
import { invitationPath, mayInvite, sendInvitation } from './invitePartner'

interface Props {
  /** The code of the enterprise. */
  id: string
  imgUrl?: string
  titleString?: string
  descriptionString?: string
  onPressShareSuccess?: () => void
  /** Called when WeChat has answered. */
  onPress?: () => void
}

const showPoster = () => {
  if (mayInvite())
    openView('TeamRecruitNormalPoster', {
      role: BUSINESS_PARTNER,
      merchantCode: ownStoreCode(),
      isShowRolesStatus: 3,
    })
}

export function TeamInviteShareCard({
  id,
  imgUrl,
  titleString: title = '这是我的企业，请您加入！',
  descriptionString: description = '这是我的企业，诚邀您加入！',
  onPressShareSuccess,
  onPress,
}: Props) {
  const { isHere, close } = useSharing(onPress)
  const invite = async (role: number) => {
    if (!mayInvite()) return
    if (!id || !imgUrl) return toast('没有可分享内容！')
    const path = await invitationPath(id, role)
    if (!isHere.current) return
    const sent = await sendInvitation({ title, description, thumbImage: imgUrl }, path)
    if (sent === null || !isHere.current) return
    if (sent) onPressShareSuccess?.()
    close()
  }
  return (
    <View style={[look.card, look.row]}>
      <ActionTile
        label="事业合伙人"
        Icon={UserRoundCog}
        color={colors.warning}
        onPress={() => invite(BUSINESS_PARTNER)}
      />
      <ActionTile
        label="共享合伙人"
        Icon={UserPlus}
        color={colors.main}
        onPress={() => invite(SHARED_PARTNER)}
      />
      <ActionTile label="邀请海报" Icon={Images} color={colors.success} onPress={showPoster} />
    </View>
  )
}
