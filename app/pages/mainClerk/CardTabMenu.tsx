import Handshake from 'lucide-react-native/icons/handshake'
import IdCard from 'lucide-react-native/icons/id-card'
import Link from 'lucide-react-native/icons/link'
import ScanLine from 'lucide-react-native/icons/scan-line'
import { Pressable, StyleSheet, View } from 'react-native'
import { statusBarSpace } from '../../component/bars/StatusBarView'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { hasPersisionBuy365 } from '../../core/merchantTypes'
import { d } from '../../core/state'

interface Props {
  isShow: boolean
  onChoose: (name: string) => void
  onClose: () => void
}

/**
 * The menu under the tab's title bar. It stays open after a choice, so it is no modal layer: that would cover the
 * chosen screen.
 */
export function CardTabMenu({ isShow, onChoose, onClose }: Props) {
  if (!isShow) return null
  const entries = [
    { name: '购买智能名片', Icon: IdCard, shows: hasPersisionBuy365() },
    { name: '成为合伙人', Icon: Handshake, shows: true },
    { name: '关联企业', Icon: Link, shows: d.user && d.user.merchantType !== 'official' },
    { name: '扫一扫', Icon: ScanLine, shows: true },
  ].filter(entry => entry.shows)
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackKey onPress={onClose} />
      <Pressable accessibilityLabel="收起菜单" onPress={onClose} style={StyleSheet.absoluteFill} />
      <View style={[styles.menu, { top: statusBarSpace() + w1(44) }]}>
        {entries.map(({ name, Icon }, place) => (
          <Press key={name} data={name} onPress={onChoose} style={[styles.row, place > 0 && styles.line]}>
            <Icon size={w1(16)} color={colors.text} />
            <AppText style={styles.name}>{name}</AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: w1(16),
    width: w1(136),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  row: { height: w1(48), flexDirection: 'row', alignItems: 'center', gap: w1(6), marginHorizontal: w1(11) },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  name: { ...type.body, fontSize: 15 },
})
