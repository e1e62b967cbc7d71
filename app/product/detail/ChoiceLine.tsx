import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { selectionIn } from '../productState'
import { chosenText } from '../skuSelection'

/** What the buyer has chosen; opens the choice. */
export function ChoiceLine({ data, onPress }: { data: GoodsEvent; onPress: () => void }) {
  const selection = useSelector((state: State) => selectionIn(state, data))
  const text = selection && chosenText(selection)
  if (!text) return null
  return (
    <Press onPress={onPress} style={styles.row}>
      <AppText style={styles.label}>已选</AppText>
      <AppText numberOfLines={1} style={styles.text}>
        {text}
      </AppText>
      <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(45), flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  label: { ...type.body, width: w1(42), color: colors.muted },
  text: { ...type.body, flex: 1 },
})
