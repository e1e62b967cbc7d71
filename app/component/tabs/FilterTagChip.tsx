import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

export interface FilterTag {
  typeName?: string
  /** The chip is drawn selected. */
  isYesShow?: boolean
}

interface Props<T> {
  data?: T | null
  onPress?: (data: T) => void
}

/** One option of a filter as a pill. It takes the width that its parent gives it. */
export function FilterTagChip<T extends FilterTag>({ data, onPress }: Props<T>) {
  if (!data) return null
  const isSelected = Boolean(data.isYesShow)
  return (
    <Press
      aria-selected={isSelected}
      data={data}
      onPress={onPress}
      style={[styles.chip, isSelected && styles.selected]}
    >
      <AppText numberOfLines={1} style={[type.note, { color: isSelected ? colors.main : colors.text }]}>
        {data.typeName}
      </AppText>
    </Press>
  )
}

/** Options in rows of four. */
export function FilterTagGrid<T extends FilterTag>({
  tags,
  onPress,
}: {
  tags: T[]
  onPress: (tag: T) => void
}) {
  return (
    <View style={styles.grid}>
      {tags.map((tag, index) => (
        <View key={index} style={styles.cell}>
          <FilterTagChip data={tag} onPress={onPress} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  chip: {
    height: w1(28),
    paddingHorizontal: w1(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.page,
  },
  selected: { backgroundColor: colors.mainSoft },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -w1(5) },
  cell: { width: '25%', padding: w1(5) },
})
