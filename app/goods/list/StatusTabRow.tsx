import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { TopTabBar } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, type } from '../../component/theme'
import { useData } from '../../core/hooks/useData'
import type { MessageCounters } from '../../core/types/counters'

export interface StatusTab {
  name: string
  /** The counter of the message centre that its badge shows. */
  counter?: Exclude<keyof MessageCounters, 'merchantType'>
  /** Leaves out the chip "其他", because every row of this tab has a category. */
  hasNoOtherChip?: boolean
}

interface Props {
  tabs: readonly StatusTab[]
  selected: number
  onSelect: (index: number) => void
  showsCounts: boolean
}

/** The states of goods or sources, with badges that follow the message centre. */
export function StatusTabRow({ tabs, selected, onSelect, showsCounts }: Props) {
  const counters = useData('personalMsgTipsData')
  return (
    <TopTabBar
      tabs={tabs.map(({ name, counter }, key) => ({
        key,
        name,
        count: showsCounts && counter ? (counters?.[counter] ?? 0) : 0,
      }))}
      selected={selected}
      onSelect={onSelect}
      style={styles.row}
      renderLabel={({ name, count }, isSelected) => (
        <View>
          <AppText style={isSelected ? styles.selected : styles.idle}>{name}</AppText>
          <View style={styles.corner}>
            <CountBadge type="numberByBorder" count={count} fontSize={10} propsStyles={styles.badge} />
          </View>
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  row: { height: w1(44) },
  selected: { ...type.title, color: colors.text },
  idle: { ...type.body, lineHeight: type.title.lineHeight, color: colors.muted },
  /** Android reckons a `left` in percent by the room of the tab, not by the label. */
  corner: { position: 'absolute', top: -w1(9), right: w1(3), width: 0 },
  badge: { left: 0 },
})
