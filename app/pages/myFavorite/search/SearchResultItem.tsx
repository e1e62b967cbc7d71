import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { GoodsEvent } from '../../../core/types/goods'
import { GoodsCell } from '../../merchantDragonList/GoodsCell'
import { GRID_CARD } from '../../merchantDragonList/GoodsWaterfall'

interface Props {
  data: GoodsEvent
  index: number
  selectedIndex: number
  onSelect: (index: number) => void
  onSend: (goods: GoodsEvent) => void
}

/** Goods to pick with a button. A tap on the card opens them. */
export function SearchResultItem({ data, index, selectedIndex, onSelect, onSend }: Props) {
  const isSelected = index === selectedIndex
  return (
    <View style={styles.cell}>
      <GoodsCell data={data} index={index} width={GRID_CARD} isWaterfallList={false} />
      <Press
        guard={0}
        accessibilityRole="radio"
        accessibilityLabel="选择"
        aria-checked={isSelected}
        onPress={() => onSelect(index)}
        style={styles.mark}
      >
        <SelectedMark size={w1(20)} selected={isSelected} />
      </Press>
      <Press data={data} onPress={onSend} style={styles.send}>
        <AppText style={styles.sendText}>发送</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  cell: { alignSelf: 'flex-start' },
  mark: { position: 'absolute', top: 0, right: 0, padding: w1(8) },
  send: {
    position: 'absolute',
    top: w1(GRID_CARD - 34),
    right: w1(8),
    paddingHorizontal: w1(14),
    paddingVertical: w1(5),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  sendText: { ...type.note, color: colors.onMain },
})
