import Bell from 'lucide-react-native/icons/bell'
import Radar from 'lucide-react-native/icons/radar'
import ScanLine from 'lucide-react-native/icons/scan-line'
import Search from 'lucide-react-native/icons/search'
import UserPlus from 'lucide-react-native/icons/user-plus'
import Users from 'lucide-react-native/icons/users'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, radius, type } from '../../component/theme'
import { useData, useUser } from '../../core/hooks/useData'
import { permissionUnread } from '../../core/messageCenter/kept'
import { openView } from '../../core/routing/open'

export function SessionTitleBar({ onSearch }: { onSearch: () => void }) {
  return (
    <View style={styles.ground}>
      <StatusBarView />
      <View style={styles.bar}>
        <AppText style={type.heading}>消息</AppText>
        <Press onPress={onSearch} style={styles.search}>
          <Search size={w1(15)} color={colors.hint} />
          <AppText style={styles.hint}>请输入会话名称</AppText>
        </Press>
        <Press accessibilityLabel="扫一扫" hitSlop={8} onPress={() => openView('Scan', { inputType: 1 })}>
          <ScanLine size={w1(22)} color={colors.title} />
        </Press>
      </View>
    </View>
  )
}

/** Buttons for the other kinds of messages and the groups, with their unread counts. */
export function SessionCounters() {
  const unread = useData('personalMsgTipsData')
  const user = useUser()
  const system = (unread.msgSystemUnread ?? 0) + permissionUnread(unread)
  const { collectMsgCount: radar, groupApplyCount: applications } = unread
  const entries = [
    { label: '消息中心', Icon: Bell, color: colors.main, count: system, route: 'MessageService' },
    { label: '访客消息', Icon: Radar, color: colors.warning, count: radar, route: 'RadarMessageList' },
    { label: '加群申请', Icon: UserPlus, color: colors.price, count: applications, route: 'IMGroupApply' },
    { label: '我的群聊', Icon: Users, color: colors.success, count: 0, route: 'IMMyGroupList' },
  ] as const
  return (
    <View style={[styles.ground, styles.counters]}>
      {entries
        .filter(({ route }) => route !== 'IMGroupApply' || user?.merchantCode)
        .map(({ label, Icon, color, count, route }) => (
          <Press
            key={route}
            onPress={() =>
              route === 'IMGroupApply'
                ? openView(route, { merchantCode: user?.merchantCode ?? '' })
                : openView(route)
            }
            style={styles.entry}
          >
            <AppText style={type.note}>{label}</AppText>
            <View style={[styles.icon, { backgroundColor: `${color}1A` }]}>
              <Icon size={w1(22)} color={color} />
              <CountBadge type="number" count={count} fontSize={10} propsStyles={styles.badge} />
            </View>
          </Press>
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.surface },
  bar: { flexDirection: 'row', alignItems: 'center', gap: w1(14), height: w1(44), paddingHorizontal: w1(16) },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    height: w1(32),
    paddingHorizontal: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  hint: { ...type.body, color: colors.hint },
  counters: { flexDirection: 'row', marginBottom: w1(8), paddingVertical: w1(14) },
  /** The icon stands above the label, and a screen reader says the label before the icon's count. */
  entry: {
    flex: 1,
    flexDirection: 'column-reverse',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: w1(6),
  },
  icon: {
    width: w1(46),
    height: w1(46),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(16),
  },
  badge: { top: -w1(4), right: -w1(6) },
})
