import { Card, FormPage } from '../../component/form/FormPage'
import { MenuRow } from '../../component/form/MenuRow'
import type { LiveChatroom } from '../../core/types/live'
import { BaseScreen } from '../../shell/BaseScreen'

/** Leads to the administrators of a room, and to its muted users. */
export default class LivePermissionManage extends BaseScreen<{ chatroomData: LiveChatroom }> {
  private openList = (type: '0' | '1') =>
    this.openView('LiveManagementListView', { chatroomData: this.params.chatroomData!, type })

  render() {
    return (
      <FormPage title="权限管理" back={this.getBackView()}>
        <Card>
          <MenuRow title="管理员" onPress={() => this.openList('0')} />
        </Card>
        <Card>
          <MenuRow title="禁言名单" onPress={() => this.openList('1')} />
        </Card>
      </FormPage>
    )
  }
}
