import type { ComponentType } from 'react'
import { useEffect, useState } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { statusBarSpace } from '../../../component/bars/StatusBarView'
import { Press } from '../../../component/buttons/Press'
import { BackKey } from '../../../component/dialogs/BackKey'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { useNativeDriver } from '../../../core/native/animation'

export interface MenuEntry {
  label: string
  Icon: ComponentType<{ size?: number; color?: string }>
  onPress: () => void
}

/** The drop-down under the "more" icon of a card's owner. */
export function OwnerMenu({ entries, onClose }: { entries: MenuEntry[]; onClose: () => void }) {
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 100, useNativeDriver }).start()
    return () => opacity.stopAnimation()
  }, [opacity])
  const fadeOut = () =>
    Animated.timing(opacity, { toValue: 0, duration: 100, useNativeDriver }).start(
      ({ finished }) => finished && onClose(),
    )
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, styles.layer, { opacity, top: statusBarSpace() + w1(44) }]}
    >
      <BackKey onPress={fadeOut} />
      <Pressable accessibilityLabel="关闭" onPress={fadeOut} style={StyleSheet.absoluteFill} />
      <View style={styles.panel}>
        {entries.map(({ label, Icon, onPress }, place) => (
          <Press
            key={label}
            style={[styles.entry, place > 0 && styles.parted]}
            onPress={() => {
              onClose()
              onPress()
            }}
          >
            <Icon size={w1(18)} color={colors.text} />
            <AppText style={type.body}>{label}</AppText>
          </Press>
        ))}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { zIndex: 20, alignItems: 'flex-end', backgroundColor: colors.mask },
  panel: {
    margin: w1(10),
    paddingHorizontal: w1(16),
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: w1(10), height: w1(48) },
  parted: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
})
