import { type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { ShareChannel } from '../../core/types/share'
import { AppText } from '../AppText'
import { Press } from '../Press'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'
import type { ShareTarget } from './shareTargets'

interface Props {
  header: ReactNode
  targets: ShareTarget[]
  onChannel: (channel: ShareChannel) => void
  onCancel: () => void
}

/** The sheet of ways to share, at the bottom of a `BottomPopup`. */
export function ShareSheetView({ header, targets, onChannel, onCancel }: Props) {
  const [leaving, setLeaving] = useState(false)
  return (
    // A tap on the sheet itself does not reach the backdrop.
    <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
      <View style={styles.header}>{header}</View>
      <View style={styles.targets}>
        {targets.map(({ channel, label, Icon, color }) => (
          <Press key={channel} guard={2000} data={channel} onPress={onChannel} style={styles.target}>
            <View style={styles.icon}>
              <Icon size={w1(28)} color={color} />
            </View>
            <AppText style={styles.label}>{label}</AppText>
          </Press>
        ))}
      </View>
      <Press
        guard={2000}
        activeOpacity={1}
        onPress={onCancel}
        onPressIn={() => setLeaving(true)}
        onPressOut={() => setLeaving(false)}
        style={[styles.cancel, leaving && styles.pressed]}
      >
        <AppText style={styles.cancelLabel}>取消</AppText>
      </Press>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  sheet: {
    width: '100%',
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: '#EFF0F4',
    cursor: 'auto',
  },
  header: { height: 30, marginTop: w1(10), alignItems: 'center', justifyContent: 'center' },
  targets: { flexDirection: 'row', height: 100, alignItems: 'center' },
  target: { flex: 1, alignItems: 'center' },
  icon: {
    width: w1(52),
    height: w1(52),
    borderRadius: radius.card,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  label: { marginTop: 5, fontSize: 12, color: '#323232' },
  cancel: { height: 50, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  pressed: { backgroundColor: '#C7C7C7' },
  cancelLabel: { fontSize: 16, color: '#0E0E0E' },
})
