import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { CertStatus } from './certStatus'

function CertBadge({ text, color, background }: CertStatus) {
  return <AppText style={[styles.badge, { color, backgroundColor: background }]}>{text}</AppText>
}

interface Props {
  icon: ComponentType<{ size: number; color: string; strokeWidth?: number }>
  /** The colour of the icon. Its ground is a light tone of the same. */
  color: string
  label: string
  note: string
  status?: CertStatus
  onPress: () => void
}

/** A row of the certification centre. */
export function CertRow({ icon: Icon, color, label, note, status, onPress }: Props) {
  return (
    <Press onPress={onPress} style={styles.row}>
      <View style={[styles.icon, { backgroundColor: `${color}14` }]}>
        <Icon size={w1(22)} color={color} strokeWidth={1.7} />
      </View>
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText style={styles.label}>{label}</AppText>
          <AppText style={styles.note}>{note}</AppText>
        </View>
        {status && <CertBadge {...status} />}
        <ChevronRightIcon />
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: w1(16) },
  icon: {
    width: w1(40),
    height: w1(40),
    marginRight: w1(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
  },
  content: { flex: 1, height: w1(72), flexDirection: 'row', alignItems: 'center', paddingRight: w1(16) },
  texts: { flex: 1, gap: w1(2) },
  label: { ...type.label, color: colors.title },
  note: { ...type.note, color: colors.hint },
  badge: {
    fontSize: 10,
    lineHeight: 14,
    marginRight: w1(12),
    paddingHorizontal: w1(4),
    borderRadius: 7,
    overflow: 'hidden',
  },
})
