/*
 * Shows tab bars, chips, filters and a chart over fixed sample lists. Two indexes held in Tabs
 * drive most of it: selected moves the period bars and the search header, and chip moves the
 * category samples. Since the samples share them, a press in one is visible in the others, which
 * shows that the components follow their props. TopTabs and DropdownFilterMenu are given no
 * selected index from here and do not take part.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TextButton } from '../buttons/TextButton'
import { BarChart } from '../charts/BarChart'
import { TabBarFade } from '../layout/TabBarFade'
import { ListCell } from '../lists/ListCell'
import { w1 } from '../screenScale'
import { CategoryChipBar } from '../tabs/CategoryChipBar'
import { ChipPanel } from '../tabs/ChipPanel'
import { FilterTagGrid } from '../tabs/FilterTagChip'
import { SearchHistoryHeader } from '../tabs/SearchHistoryHeader'
import { TagChipBar, TagChips } from '../tabs/TagChips'
import { TopTabBar, tabsOf } from '../tabs/TopTabBar'
import { TopTabs } from '../tabs/TopTabs'
import { colors } from '../theme'
import { DropdownFilterMenu } from '../unused/DropdownFilterMenu'
import { Sample } from './Sample'

/**
 * Counts are matched to names by position: 待付款 3, 待发货 0, 待收货 120, 售后处理中 12. They cover zero, one,
 * two and three digits, so a new name needs its count at the same place.
 */
const orders = ['待付款', '待发货', '待收货', '售后处理中'].map((name, i) => ({
  key: name,
  name,
  count: [3, 0, 120, 12][i],
}))
/**
 * The numbers 1 to 12, used both as keys and in the row titles. Twelve rows give the tab pages
 * something to scroll.
 */
const rows = Array.from({ length: 12 }, (_, i) => i + 1)
const periods = tabsOf(['今日', '本周', '本月'])
/**
 * The name doubles as the code, so names must stay distinct for the lookup by code in
 * CategoryChipBar to find the right chip.
 */
const chips = [
  '全部',
  '新鲜水果',
  '粮油调味',
  '休闲零食',
  '家居日用',
  '服饰鞋包',
  '数码家电',
  '美妆个护',
].map(name => ({ code: name, name }))

/**
 * The subtitles are paired by position too: 今日 with 3单, 本周 with 18单, 本月 with 64单. Each
 * selectedIndex points into its own data list.
 */
const menus = [
  { type: 'title', selectedIndex: 0, data: ['总消费金额', '客户量'].map(title => ({ title })) },
  {
    type: 'subtitle',
    selectedIndex: 1,
    data: ['今日', '本周', '本月'].map((title, i) => ({ title, subtitle: `${[3, 18, 64][i]}单` })),
  },
]

export function Tabs() {
  // Ranges over the three periods, yet SearchHistoryHeader has only two tabs and takes it modulo
  // 2: period 2 lights tab 0. A press there sets selected itself, so the period bars move as well.
  const [selected, onSelect] = useState(0)
  // An index into chips, which is read without a check as chips[chip], so it has to stay between 0
  // and 7.
  const [chip, setChip] = useState(0)
  // Spread into the three TopTabBar samples, which differ only in their looks and move together.
  const period = { tabs: periods, selected, onSelect }
  // Most chip components report an index and can take setChip as it is. FilterTagGrid hands back
  // the whole tag, so the index is stored in each tag, and CategoryChipBar hands back a code,
  // which is looked up: 粮油调味 gives 2. A code outside chips would give -1 and break the read of
  // chips[chip], so codes must come from this list.
  return (
    <>
      <Sample title="TopTabs" wide>
        <View style={styles.window}>
          <TopTabs
            tabs={orders}
            renderPage={name => (
              <ScrollView nestedScrollEnabled contentContainerStyle={styles.rows}>
                {rows.map(row => (
                  <ListCell key={row} title={`${name}订单 ${row}`} />
                ))}
              </ScrollView>
            )}
          />
        </View>
      </Sample>
      <Sample title="TopTabBar">
        <TopTabBar {...period} align="center" fontSize={16} />
        <TopTabBar {...period} look="light" style={styles.coloured} />
        <TopTabBar {...period} look="segments" />
      </Sample>
      <Sample title="TabBarFade" wide>
        <View style={styles.window}>
          {rows.slice(0, 4).map(row => (
            <ListCell key={row} title={`会话 ${row}`} />
          ))}
          <TabBarFade />
        </View>
      </Sample>
      <Sample title="ChipPanel" wide>
        <View style={styles.window}>
          <ChipPanel names={chips.map(({ name }) => name)} selected={chip} onSelect={setChip}>
            <ListCell title={`${chips[chip].name}的订单`} />
          </ChipPanel>
        </View>
      </Sample>
      <Sample title="DropdownFilterMenu" wide>
        <View style={styles.window}>
          <DropdownFilterMenu config={menus} renderContent={() => <ListCell title="筛选结果" />} />
        </View>
      </Sample>
      <Sample title="BarChart">
        <BarChart
          labels={['07-01', '07-02', '07-03']}
          series={[
            { name: '下单', values: [4, 9, 6] },
            { name: '支付', values: [3, 7, 6] },
          ]}
          whole
          width={w1(319)}
          height={w1(160)}
        />
      </Sample>
      <Sample title="FilterTagChip">
        <FilterTagGrid
          tags={chips.map(({ name }, index) => ({ typeName: name, isYesShow: index === chip, index }))}
          onPress={({ index }) => setChip(index)}
        />
      </Sample>
      <Sample title="TagChips" wide>
        <TagChips chips={chips} selected={chip} onSelect={setChip} />
        <TagChipBar chips={chips} selected={chip} onSelect={setChip} end={<TextButton label="全部" />} />
      </Sample>
      <Sample title="CategoryChipBar" wide>
        <CategoryChipBar
          data={chips}
          categoryCode={chips[chip].code}
          changeEventType={code => setChip(chips.findIndex(one => one.code === code))}
        />
      </Sample>
      <Sample title="SearchHistoryHeader" wide>
        <SearchHistoryHeader tabs={['名片', '通讯录']} activeTab={selected % 2} goToPage={onSelect} />
      </Sample>
    </>
  )
}

/**
 * The samples that fill a screen get a window of fixed height instead. The coloured ground is for
 * the light look of TopTabBar.
 */
const styles = StyleSheet.create({
  window: { height: w1(240), backgroundColor: colors.surface },
  rows: { padding: w1(16) },
  coloured: { marginVertical: w1(12), backgroundColor: colors.main },
})
