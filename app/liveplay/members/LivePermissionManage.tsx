import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import { openView } from '../../core/routing/open'
import type { LiveChatroom } from '../../core/types/live'

/** Opens the list of a room's administrators, and that of its muted users. */
export default function LivePermissionManage({ chatroomData }: { chatroomData: LiveChatroom }) {
  const openList = (type: '0' | '1') => openView('LiveManagementListView', { chatroomData, type })
  return (
    <FormPage back title="权限管理">
      <Card>
        <MenuRow title="管理员" onPress={() => openList('0')} />
      </Card>
      <Card>
        <MenuRow title="禁言名单" onPress={() => openList('1')} />
      </Card>
    </FormPage>
  )
}
