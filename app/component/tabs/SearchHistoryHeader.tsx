import CirclePlus from 'lucide-react-native/icons/circle-plus'
import History from 'lucide-react-native/icons/history'
import Search from 'lucide-react-native/icons/search'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { TopTabBar, tabsOf } from './TopTabBar'

interface Props {
  tabs: readonly string[]
  activeTab: number
  goToPage: (index: number) => void
  /** Replaces the history button; `rightRender` replaces the buttons for search and more. */
  leftRender?: () => ReactNode
  rightRender?: () => ReactNode
  /** Called with the label of the pressed default button. */
  handle?: (label: '浏览记录' | '搜索' | '展开更多') => void
  /** Whether 展开更多 has opened its menu. */
  isOpen?: boolean
}

/** A title bar whose title is a row of tabs; the `renderBar` of a `TopTabs`. */
export function SearchHistoryHeader({
  tabs,
  activeTab,
  goToPage,
  leftRender,
  rightRender,
  handle,
  isOpen,
}: Props) {
  const button = (
    label: Parameters<NonNullable<Props['handle']>>[0],
    Icon: typeof Search,
    isExpanded?: boolean,
  ) => (
    <Press
      onPress={() => handle?.(label)}
      accessibilityLabel={label}
      aria-expanded={isExpanded}
      style={styles.button}
    >
      <Icon size={w1(20)} color={colors.text} />
    </Press>
  )
  return (
    <View style={styles.bar}>
      <View style={styles.side}>{leftRender ? leftRender() : button('浏览记录', History)}</View>
      <TopTabBar
        tabs={tabsOf(tabs)}
        selected={activeTab}
        onSelect={goToPage}
        align="center"
        style={styles.tabs}
        tabStyle={styles.tab}
        renderLabel={({ name }, isActive) => (
          <>
            <AppText style={isActive ? styles.active : styles.idle}>{name}</AppText>
            {isActive && <View style={styles.line} />}
          </>
        )}
      />
      <View style={[styles.side, styles.right]}>
        {rightRender ? (
          rightRender()
        ) : (
          <>
            {button('搜索', Search)}
            {button('展开更多', CirclePlus, isOpen)}
          </>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: w1(44), flexDirection: 'row', backgroundColor: colors.surface },
  side: { width: w1(88), flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  button: { width: w1(44), height: w1(44), alignItems: 'center', justifyContent: 'center' },
  tabs: { flex: 1, height: w1(44) },
  tab: { paddingHorizontal: w1(14) },
  active: { ...type.heading, fontWeight: '700' },
  idle: { ...type.label, color: colors.muted },
  line: {
    position: 'absolute',
    bottom: w1(2),
    width: w1(20),
    height: w1(4),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
})
