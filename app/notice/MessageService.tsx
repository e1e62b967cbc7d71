import Bell from 'lucide-react-native/icons/bell'
import KeyRound from 'lucide-react-native/icons/key-round'
import Radar from 'lucide-react-native/icons/radar'
import { Card, FormPage } from '../component/form/FormPage'
import { MenuRow } from '../component/form/MenuRow'
import { colors } from '../component/theme'
import { useData } from '../core/hooks/useData'
import { isBusiness } from '../core/messageCenter/kept'
import { openView } from '../core/routing/open'
import { d } from '../core/state'
import { IconRow } from './IconRow'

/** The home of the message centre. */
export default function MessageService() {
  const unread = useData('personalMsgTipsData')
  return (
    <FormPage title="消息中心" back>
      <Card>
        <IconRow
          Icon={Bell}
          color={colors.main}
          title="系统消息"
          description="订单、商品和账号的最新进展"
          count={unread.msgSystemUnread}
          onPress={() => openView('MessageCenterList', { permission: 0 })}
        />
        {Boolean(d.user?.merchantPermissions) && (
          <IconRow
            Icon={KeyRound}
            color={colors.success}
            title="权限消息"
            description="来自您分管的企业"
            count={unread.msgPermissonUnread}
            onPress={() => openView('MessageCenterList', { permission: 1 })}
          />
        )}
        {isBusiness() && (
          <IconRow
            Icon={Radar}
            color={colors.warning}
            title="访客消息"
            description="谁看了您的商品、名片和主页"
            count={unread.collectMsgCount}
            onPress={() => openView('RadarMessageList')}
          />
        )}
      </Card>
      <Card>
        <MenuRow title="系统通知" onPress={() => openView('MessageNotifySetting')} />
      </Card>
    </FormPage>
  )
}
