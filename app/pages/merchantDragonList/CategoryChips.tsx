import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { TagChipBar, type TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'

interface Props extends ComponentProps<typeof TagChips> {
  /** Adds a button at the end of the row, which leads to all categories. */
  onShowAll?: () => void
}

/** The categories over a list of goods. */
export function CategoryChips({ onShowAll, ...chips }: Props) {
  return (
    <TagChipBar
      {...chips}
      end={
        onShowAll && (
          <Press onPress={onShowAll} accessibilityLabel="全部分类" style={styles.all}>
            <LayoutGrid size={w1(16)} color={colors.muted} />
          </Press>
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  all: { width: w1(44), alignItems: 'center', justifyContent: 'center' },
})
