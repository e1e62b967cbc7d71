import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { StyleSheet, View } from 'react-native'
import type { CategoryCode, CategoryEntry } from '../../core/types/category'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { TopTabBar, tabsOf } from './TopTabBar'

interface Props {
  data: readonly CategoryEntry[]
  /** Code of the selected category. The bar scrolls to it. */
  categoryCode: CategoryCode
  changeEventType: (code: CategoryCode) => void
  /** Adds a button that shows all categories. */
  onShowAll?: () => void
  /** The chosen chip is filled with the main colour. */
  solid?: boolean
}

/** An enterprise's own categories as a row of chips. */
export function CategoryChipBar({ data, categoryCode, changeEventType, onShowAll, solid = false }: Props) {
  const chips = data.filter(({ name }) => name)
  const chosen = solid ? styles.solid : styles.soft
  return (
    <View style={styles.bar}>
      <TopTabBar
        tabs={tabsOf(chips.map(({ name }) => name))}
        selected={chips.findIndex(({ code }) => code === categoryCode)}
        onSelect={index => changeEventType(chips[index].code)}
        align="start"
        style={styles.chips}
        tabStyle={styles.tab}
        renderLabel={({ name }, isSelected) => (
          <View style={[styles.chip, isSelected && chosen]}>
            <AppText
              numberOfLines={1}
              style={[styles.name, isSelected && { color: solid ? colors.onMain : colors.main }]}
            >
              {name}
            </AppText>
          </View>
        )}
      />
      {onShowAll && (
        <Press onPress={onShowAll} accessibilityLabel="全部分类" style={styles.all}>
          <LayoutGrid size={w1(18)} color={colors.text} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // Clipped, because the shadow that fades the chips out would also lie on the bar above.
  bar: { flexDirection: 'row', paddingLeft: w1(12), overflow: 'hidden', backgroundColor: colors.page },
  chips: { flex: 1, height: w1(44), backgroundColor: 'transparent' },
  tab: { paddingHorizontal: w1(4) },
  chip: {
    height: w1(28),
    minWidth: w1(72),
    maxWidth: w1(150),
    paddingHorizontal: w1(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  soft: { backgroundColor: `${colors.main}1F` },
  solid: { backgroundColor: colors.main },
  name: { ...type.note, color: colors.text },
  all: {
    width: w1(48),
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: `-10px 0px 8px ${colors.page}`,
  },
})
