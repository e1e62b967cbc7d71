import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'

interface Props extends ComponentProps<typeof TagChips> {
  /** Adds a button at the end of the row, which leads to all categories. */
  onShowAll?: () => void
}

/** The categories over a list of goods. */
export function CategoryChips({ onShowAll, ...chips }: Props) {
  return (
    <View style={styles.bar}>
      <View style={styles.chips}>
        <TagChips {...chips} />
      </View>
      {onShowAll && (
        <Press onPress={onShowAll} accessibilityLabel="全部分类" style={styles.all}>
          <LayoutGrid size={w1(16)} color={colors.muted} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.surface },
  chips: { flex: 1 },
  all: { width: w1(44), alignItems: 'center', justifyContent: 'center' },
})
