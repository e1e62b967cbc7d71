import ChevronDown from 'lucide-react-native/icons/chevron-down'
import MoveDown from 'lucide-react-native/icons/move-down'
import MoveUp from 'lucide-react-native/icons/move-up'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { type Tab, TopTabBar } from '../../component/tabs/TopTabBar'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { PlayType } from '../../core/types/goods'
import { getEventTypeCodeName } from '../../core/utils/productLabels'
import type { SortChoice, Sorting } from './browseQuery'

export function SortBar({ sorting, onSelect }: { sorting: Sorting; onSelect: (choice: SortChoice) => void }) {
  const { choice, sortOrder, playType } = sorting
  const tabs: Tab<SortChoice>[] = [
    { key: 'default', name: '综合' },
    { key: 'price', name: '价格' },
    { key: 'typeCode', name: playType ? getEventTypeCodeName(playType) : '玩法' },
    { key: 'hot', name: '热度' },
  ]
  const renderLabel = ({ key, name }: Tab<SortChoice>, isSelected: boolean) => {
    const color = isSelected ? colors.main : colors.text
    const Arrow = sortOrder === 'asc' ? MoveUp : MoveDown
    return (
      <View style={styles.label}>
        <AppText style={[isSelected ? type.strong : type.body, { color }]}>{name}</AppText>
        {key === 'price' && <Arrow size={w1(12)} color={color} />}
        {key === 'typeCode' && <ChevronDown size={w1(14)} color={color} />}
      </View>
    )
  }
  return <TopTabBar tabs={tabs} selected={choice} onSelect={onSelect} renderLabel={renderLabel} />
}

interface DropdownProps {
  playTypes: PlayType[]
  onChoose: (playType: PlayType) => void
  onClose: () => void
}

/** A list of play types at the top of its parent, which it dims. */
export function PlayTypeDropdown({ playTypes, onChoose, onClose }: DropdownProps) {
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackKey onPress={onClose} />
      {playTypes.map(playType => (
        <Press key={playType} activeOpacity={1} onPress={() => onChoose(playType)} style={styles.option}>
          <AppText style={type.body}>{getEventTypeCodeName(playType)}</AppText>
        </Press>
      ))}
      <Press activeOpacity={1} accessibilityLabel="关闭" onPress={onClose} style={styles.mask} />
    </View>
  )
}

const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', gap: w1(2) },
  option: {
    height: w1(46),
    justifyContent: 'center',
    paddingHorizontal: w1(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  mask: { flex: 1, backgroundColor: colors.mask },
})
