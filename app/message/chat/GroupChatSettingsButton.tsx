import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Plus from 'lucide-react-native/icons/plus'
import { View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { groupCalls } from '../../core/calls/groups'
import { ImGroupType } from '../../core/groups/groupRights'
import { openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { GroupMember } from '../../core/types/groups'
import type { GroupChange } from './params'

const { HuanXinImGroupInfo } = service(groupCalls)

interface Props {
  groupId: string
  /** The navigation key of the chat, which closes when the user leaves the group. */
  navigationKey?: string
  MerchantData?: object | null
  groupMembersList: GroupMember[]
  lookEachOther: number
  onGroupChange: (change: GroupChange) => void
  /** With this handler a plus shows beside the button. */
  onPressMenu?: () => void
}

/** Opens the settings that fit the group's type. */
export function GroupChatSettingsButton({
  groupId,
  navigationKey,
  groupMembersList,
  lookEachOther,
  onPressMenu,
  ...passed
}: Props) {
  const openSettings = async () => {
    const isWanted = startOpening(groupId)
    const { success, message, data: groupData } = await withSign(HuanXinImGroupInfo(groupId), isWanted)
    if (!isWanted(success)) return
    if (!success) return toast(message)
    const options = {
      ...passed,
      groupData,
      go_back_key: navigationKey,
      peopleNumber: groupMembersList.length,
    }
    if (groupData.type === ImGroupType.agents)
      openView('AgentGroupChatSettings', { ...options, groupHeadList: groupMembersList })
    else if (groupData.type === ImGroupType.enterprise || groupData.type === ImGroupType.partners)
      openView('IMGroupChatSettings', {
        ...options,
        checkListArr: groupMembersList,
        groupMembersList,
        lookEachOther,
      })
  }
  return (
    <View style={{ flexDirection: 'row' }}>
      {onPressMenu && (
        <Press accessibilityLabel="群菜单" onPress={onPressMenu} style={{ paddingVertical: w1(11) }}>
          <Plus size={w1(22)} color={colors.title} />
        </Press>
      )}
      <Press accessibilityLabel="群设置" guard={2000} onPress={openSettings} style={{ padding: w1(11) }}>
        <Ellipsis size={w1(22)} color={colors.title} />
      </Press>
    </View>
  )
}
