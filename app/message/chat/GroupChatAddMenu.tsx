import Building from 'lucide-react-native/icons/building-2'
import Users from 'lucide-react-native/icons/users'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'

const backdropColor = 'rgba(47,47,47,0.78)'

const ENTRIES = [
  { Icon: Building, text: '增加群聊', route: 'IMCreateGroup' },
  { Icon: Users, text: '邀请分店加入', route: 'IMinvitationBranch' },
] as const

/** The menu behind the plus in a group's chat, for its owner. It stays open below the screen that it opens. */
export function GroupChatAddMenu({ onClose }: { onClose: () => void }) {
  return (
    <Press
      accessibilityRole="none"
      accessible={false}
      tabIndex={-1}
      activeOpacity={1}
      guard={0}
      onPress={onClose}
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      <BackKey onPress={onClose} />
      <View style={styles.card}>
        {ENTRIES.map(({ Icon, text, route }) => (
          <Press key={route} style={styles.entry} onPress={() => openView(route, {})}>
            <Icon size={w1(18)} color={colors.text} />
            <AppText style={type.body}>{text}</AppText>
          </Press>
        ))}
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  layer: {
    alignItems: 'flex-end',
    paddingTop: w1(72),
    paddingRight: w1(12),
    backgroundColor: backdropColor,
  },
  card: { width: w1(140), borderRadius: radius.control, backgroundColor: colors.surface },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    height: w1(48),
    paddingHorizontal: w1(12),
  },
})
