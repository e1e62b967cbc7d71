import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

interface Props {
  label: string
  value?: string | null
  /** Shown while there is no value. */
  hint?: string
  onPress?: () => void
  /** Shows the arrow; by default a row with `onPress` has it. */
  arrow?: boolean
  /** Shown in place of the value. */
  children?: ReactNode
}

/** A row of the profile: the label at the left, the value at the right. */
export function ProfileRow({ label, value, hint, onPress, arrow = Boolean(onPress), children }: Props) {
  return (
    <Press onPress={onPress} style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      <View style={styles.value}>
        {children ?? (
          <AppText numberOfLines={1} style={value ? styles.text : styles.hint}>
            {value || hint}
          </AppText>
        )}
      </View>
      {arrow && <ChevronRightIcon stroke={colors.hint} />}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: w1(54),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(16),
  },
  label: { ...type.label, color: colors.title },
  value: { flex: 1, alignItems: 'flex-end', marginLeft: w1(16) },
  text: { ...type.label, color: colors.muted },
  hint: { ...type.label, color: colors.hint },
})
