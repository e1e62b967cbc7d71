import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { ChevronRightIcon } from '../../../../component/icons'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'

interface Props {
  label: string
  value?: string
  lines?: number
  /** Between the label and the value. */
  mark?: ReactNode
  onPress: () => void
}

/** A row with a label and a value that opens another screen. */
export function ValueRow({ label, value, lines = 1, mark, onPress }: Props) {
  return (
    <Press guard={2000} onPress={onPress} style={styles.row}>
      <AppText style={type.body}>{label}</AppText>
      {mark}
      <AppText numberOfLines={lines} style={styles.value}>
        {value}
      </AppText>
      <ChevronRightIcon stroke={colors.hint} />
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(16),
    paddingVertical: w1(13),
  },
  value: { ...type.body, flex: 1, marginLeft: w1(8), textAlign: 'right', color: colors.muted },
})
