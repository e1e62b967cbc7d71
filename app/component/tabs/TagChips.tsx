import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { TopTabBar, tabsOf } from './TopTabBar'

export interface Chip {
  code: string | number | null
  name: string
}

interface Props {
  chips: readonly Chip[]
  selected: number
  onSelect: (index: number) => void
  /** White on a coloured ground. */
  light?: boolean
}

/** Categories in a row that scrolls; the selected one comes to its left edge. */
export function TagChips({ chips, light = false, ...selection }: Props) {
  return (
    <TopTabBar
      {...selection}
      tabs={tabsOf(chips.map(({ name }) => name))}
      look={light ? 'light' : 'underline'}
      align="start"
      style={styles.row}
    />
  )
}

/** `TagChips` on a white bar, with a button at its end. */
export function TagChipBar({ end, ...chips }: Props & { end?: ReactNode }) {
  return (
    <View style={styles.bar}>
      <View style={styles.fill}>
        <TagChips {...chips} />
      </View>
      {end}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(40), backgroundColor: 'transparent' },
  bar: { flexDirection: 'row', backgroundColor: colors.surface },
  fill: { flex: 1 },
})
