/*
 * Draws the top of the library: a search field with the menu button beside it, and the tabs of
 * file kinds as pills. It keeps no state of its own; the selected tab comes from the parent, and
 * each choice, search or menu press goes back through a callback.
 */
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'

interface Props {
  /**
   * The position in TABS, not a file kind.
   */
  tab: number
  onTab: (tab: number) => void
  onSearch: (text: string) => void
  onMenu: () => void
}

/**
 * The order must match KINDS in FolderIndex, which turns the position into the kind: 图片 at 2 asks
 * for "picture". A tab added or moved here alone would show the wrong files.
 */
const TABS = tabsOf(['全部', '文档', '图片', '视频', '音频'])

/** The search field with the button of the options, and the kinds of files. */
export function LibraryHeader({ tab, onTab, onSearch, onMenu }: Props) {
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <SearchBar autoFocus={false} placeholderString="搜索文件" search={onSearch} />
        <Press onPress={onMenu} accessibilityLabel="文件选项" style={styles.menu}>
          <SlidersHorizontal size={w1(20)} color={colors.text} strokeWidth={1.7} />
        </Press>
      </View>
      <TopTabBar
        tabs={TABS}
        selected={tab}
        onSelect={onTab}
        renderLabel={({ name }, isSelected) => (
          <View style={[styles.pill, isSelected && styles.selectedPill]}>
            <AppText style={isSelected ? styles.selected : type.body}>{name}</AppText>
          </View>
        )}
      />
    </View>
  )
}

/**
 * Both states of a pill share the padding; selection adds only the background and the text style.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  line: { flexDirection: 'row', alignItems: 'center' },
  menu: { height: 44, justifyContent: 'center', paddingRight: w1(16) },
  pill: { paddingHorizontal: w1(12), paddingVertical: w1(4), borderRadius: radius.pill },
  selectedPill: { backgroundColor: colors.mainSoft },
  selected: { ...type.strong, color: colors.main },
})
