import Users from 'lucide-react-native/icons/users'
import { colors } from '../../component/theme'
import { loadSessions } from '../../core/messenger/sessions'
import { configureStore } from '../../core/store'
import { GroupsEntry } from '../sessions/SessionListItem'
import type { ShareRequest } from '../shareMessage'
import { SharePicker } from './SharePicker'

export interface ShareImParams {
  data: ShareRequest
}

export default class ShareIm extends SharePicker<ShareImParams> {
  protected get share() {
    return { shareData: this.params.data ?? {}, goBackKey: this.props.route?.key }
  }

  protected async loadTargets() {
    const isLoaded = await loadSessions()
    const sessions = configureStore().getState().ImSessionReducer
    return isLoaded || sessions.length ? sessions : null
  }

  renderContentView() {
    const groups = (
      <GroupsEntry
        icon={<Users color={colors.onMain} />}
        title="群聊"
        note="我的群聊"
        onPress={() => this.openView('groupList', this.share)}
      />
    )
    return this.renderPicker('选择一个聊天', groups)
  }
}
