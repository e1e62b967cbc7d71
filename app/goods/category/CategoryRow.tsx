import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

interface Props {
  name: string
  count?: number
  onPress?: () => void
  /** Makes the row a check box. */
  isChecked?: boolean
  /** Drawn at the right end in place of the arrow. */
  children?: ReactNode
}

export function CategoryRow({ name, count, onPress, isChecked, children }: Props) {
  const isBox = isChecked !== undefined
  return (
    <Press
      onPress={onPress}
      style={styles.row}
      {...(isBox && { guard: 0, role: 'checkbox', 'aria-checked': isChecked })}
    >
      {isBox && <SelectedMark size={w1(20)} selected={isChecked} />}
      <AppText numberOfLines={1} style={styles.name}>
        {name}
        {count !== undefined && <AppText style={styles.count}>（{count}）</AppText>}
      </AppText>
      {children ?? (onPress && !isBox && <ChevronRightIcon />)}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(52), flexDirection: 'row', alignItems: 'center', gap: w1(10), paddingHorizontal: w1(16) },
  name: { ...type.label, flex: 1 },
  count: { ...type.body, color: colors.hint },
})
