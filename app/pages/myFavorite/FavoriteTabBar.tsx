import { StyleSheet } from 'react-native'
import { w1 } from '../../component/screenScale'
import { type Tab, TopTabBar } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { FavoriteTab } from './FavoriteList'

const TABS: Tab<FavoriteTab>[] = [
  { key: 'all', name: '全部' },
  { key: 'company', name: '企业' },
  { key: 'event', name: '商品' },
  { key: 'news', name: '资讯' },
]

interface Props {
  selected: FavoriteTab
  switchTab: (tab: FavoriteTab) => void
}

export function FavoriteTabBar({ selected, switchTab }: Props) {
  return (
    <TopTabBar
      tabs={TABS}
      selected={selected}
      onSelect={switchTab}
      style={styles.bar}
      renderLabel={({ name }, isSelected) => (
        <AppText style={[styles.box, isSelected && styles.selected]}>{name}</AppText>
      )}
    />
  )
}

const styles = StyleSheet.create({
  bar: {
    height: w1(56),
    paddingHorizontal: w1(8),
    borderTopLeftRadius: w1(16),
    borderTopRightRadius: w1(16),
  },
  box: {
    ...type.body,
    width: w1(72),
    paddingVertical: w1(6),
    textAlign: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  selected: { fontWeight: '600', color: colors.onMain, backgroundColor: colors.main },
})
