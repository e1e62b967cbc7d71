import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TabPages, type TabPagesProps } from './TabPages'
import { type TabKey, type TabSelection, TopTabBar, type TopTabBarProps } from './TopTabBar'

interface Props<Key extends TabKey> extends Omit<TabPagesProps<Key>, 'selected' | 'onSelect'> {
  /** The tab that is selected at first; by default the first one. */
  first?: Key
  /** The selected tab, where the parent keeps the selection. */
  selected?: Key
  /** Called when the user has switched to another tab. */
  onSelect?: (key: Key) => void
  barProps?: Omit<TopTabBarProps<Key>, keyof TabSelection<Key>>
  /** Replaces the bar. Usually draws a `TopTabBar` with something around it. */
  renderBar?: (selection: TabSelection<Key>) => ReactNode
}

/** Pages under a row of tabs, switched by a tap or a swipe. It fills its parent. */
export function TopTabs<Key extends TabKey>({
  tabs,
  first,
  selected,
  onSelect,
  barProps,
  renderBar,
  ...pages
}: Props<Key>) {
  const [own, setOwn] = useState(first)
  const shown = tabs.find(({ key }) => key === (selected ?? own)) ?? tabs[0]
  if (!shown) return null
  const selection: TabSelection<Key> = {
    tabs,
    selected: shown.key,
    onSelect: key => {
      if (key === shown.key) return
      setOwn(key)
      onSelect?.(key)
    },
  }
  return (
    <View style={styles.fill}>
      {renderBar ? renderBar(selection) : <TopTabBar {...selection} {...barProps} />}
      <TabPages {...selection} {...pages} />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
