import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { type Chip, TagChips } from '../../../component/tabs/TagChips'
import { colors } from '../../../component/theme'
import { look } from '../../look'
import { PartnerBanner } from '../../PartnerBanner'
import { SearchEntryBar } from '../../ranking/SearchEntryBar'
import { SortToggleButton } from '../../ranking/SortToggleButton'

interface Props {
  categories: Chip[]
  selected: number
  direction: 'asc' | 'desc'
  onType: (text: string) => void
  onSearch: () => void
  onBanner: () => void
  onSelect: (index: number) => void
  onAllCategories: () => void
  onSort: () => void
}

export function SquareHeader({ categories, selected, direction, ...on }: Props) {
  return (
    <View style={look.band}>
      <SearchEntryBar
        isInput
        autoFocus={false}
        placeholder="搜索企业名称..."
        onChangedContent={on.onType}
        search={on.onSearch}
      />
      <View style={styles.banner}>
        <PartnerBanner title="事业合伙人招募" label="了解详情" onPress={on.onBanner} />
      </View>
      {categories.length > 0 && (
        <View style={look.row}>
          <View style={look.fill}>
            <TagChips chips={categories} selected={selected} onSelect={on.onSelect} />
          </View>
          <Press onPress={on.onAllCategories} accessibilityLabel="全部分类" style={styles.all}>
            <LayoutGrid size={w1(18)} color={colors.text} />
          </Press>
        </View>
      )}
      <View style={look.conditions}>
        <SortToggleButton status={direction} onPress={on.onSort} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { paddingHorizontal: w1(16), paddingVertical: w1(4) },
  all: { paddingRight: w1(16), paddingVertical: w1(10) },
})
