import { ScrollView, StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { CategorySideTabItem } from '../../../component/tabs/CategorySideTabItem'
import { colors } from '../../../component/theme'
import { common } from './common'

interface Props {
  /** `note` is a second line under the name. */
  categories: { name: string; note?: string }[]
  selected: number
  onSelect: (index: number) => void
}

/** The column of categories at the left of a list. */
export function SideColumn({ categories, selected, onSelect }: Props) {
  return (
    <View style={styles.column}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={common.aboveTabs}
      >
        {categories.map((category, index) => (
          <CategorySideTabItem
            key={index}
            data={{ item: { ...category, selcted: index === selected }, index }}
            onPress={onSelect}
          />
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ column: { width: w1(84), backgroundColor: colors.surface } })
