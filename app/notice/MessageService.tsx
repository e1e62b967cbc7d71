import Bell from 'lucide-react-native/icons/bell'
import KeyRound from 'lucide-react-native/icons/key-round'
import Radar from 'lucide-react-native/icons/radar'
import { Card, FormPage } from '../component/form/FormPage'
import { MenuRow } from '../component/form/MenuRow'
import { colors } from '../component/theme'
import { isBusiness } from '../core/messageCenter/kept'
import { msgCenterTotalCount as counts } from '../core/messageCenter/msgCenterTotalCount'
import { d } from '../core/state'
import { BaseScreen } from '../shell/BaseScreen'
import { IconRow } from './IconRow'

/** The home of the message centre. */
export default class MessageService extends BaseScreen {
  componentDidMount() {
    const redraw = () => this.forceUpdate()
    this.listen('msgCenter_unread_msgSystemUnread', redraw)
    this.listen('msgCenter_unread_msgPermissonUnread', redraw)
    this.listen('msgCenter_unread_msgCollectMsgUnread', redraw)
  }

  renderContentView() {
    return (
      <FormPage title="消息中心" back={this.getBackView()}>
        <Card>
          <IconRow
            Icon={Bell}
            color={colors.main}
            title="系统消息"
            description="订单、商品和账号的最新进展"
            count={counts.getSystemMessageCount()}
            onPress={() => this.openView('MessageCenterList', { permission: 0 })}
          />
          {Boolean(d.user?.merchantPermissions) && (
            <IconRow
              Icon={KeyRound}
              color={colors.success}
              title="权限消息"
              description="来自您分管的企业"
              count={counts.getPermissonMessageCount()}
              onPress={() => this.openView('MessageCenterList', { permission: 1 })}
            />
          )}
          {isBusiness() && (
            <IconRow
              Icon={Radar}
              color={colors.warning}
              title="访客消息"
              description="谁看了您的商品、名片和主页"
              count={counts.getRadarMessageCount()}
              onPress={() => this.openView('RadarMessageList')}
            />
          )}
        </Card>
        <Card>
          <MenuRow title="系统通知" onPress={() => this.openView('MessageNotifySetting')} />
        </Card>
      </FormPage>
    )
  }
}
