import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  label: string
  onPress: () => void
  icon?: ReactNode
  color?: string
}

/** The button of an entry page, as wide as its fields. */
export function EntryButton({ label, onPress, icon, color = colors.main }: Props) {
  return (
    <Press
      once
      readsForm
      onPress={onPress}
      activeOpacity={0.85}
      style={[styles.button, { backgroundColor: color }]}
    >
      {icon}
      <AppText style={styles.label}>{label}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    height: w1(50),
    borderRadius: w1(25),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
  },
  label: { ...type.label, color: colors.onMain, fontWeight: '500' },
})
