/*
 * Offers the sessions in the store as chats to share into, with an entry above them that leads to
 * the list of groups.
 */
import Users from 'lucide-react-native/icons/users'
import { colors } from '../../component/theme'
import { useScreen } from '../../core/hooks/useScreen'
import { loadSessions } from '../../core/messenger/sessions'
import { openView } from '../../core/routing/open'
import { configureStore } from '../../core/store'
import { GroupsEntry } from '../sessions/SessionListItem'
import type { ShareRequest } from '../shareMessage'
import { SharePicker } from './SharePicker'

export interface ShareImParams {
  data: ShareRequest
}

const loadTargets = async () => {
  const isLoaded = await loadSessions()
  // Read after the loading, so that sessions it has just stored are included.
  const sessions = configureStore().getState().ImSessionReducer
  // A failed loading still shows sessions that the store already holds. Only a failure with an
  // empty store gives null and thus the error state; a success without sessions gives an empty
  // list.
  return isLoaded || sessions.length ? sessions : null
}

/** Shares something into a chat. */
export default function ShareIm({ data: shareData }: ShareImParams) {
  // Also handed to the group list, so that a chat opened from there refers to this same screen.
  const { key: goBackKey } = useScreen()
  return (
    <SharePicker
      title="选择一个聊天"
      shareData={shareData}
      goBackKey={goBackKey}
      loadTargets={loadTargets}
      header={
        <GroupsEntry
          icon={<Users color={colors.onMain} />}
          title="群聊"
          note="我的群聊"
          onPress={() => openView('groupList', { shareData, goBackKey })}
        />
      }
    />
  )
}
