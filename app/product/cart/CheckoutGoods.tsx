import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { CheckoutItemRow } from './CheckoutItemRow'
import { CheckoutPicture } from './CheckoutPicture'
import type { CheckoutItem } from './checkoutItem'

interface Props {
  label: string
  /** Colour of the label. */
  color?: string
  items: CheckoutItem[]
  onPress: (items: CheckoutItem[]) => void
}

const SHOWN = 4

/** Goods of one kind: a single one with its facts, several as pictures. A tap shows them all. */
export function CheckoutGoods({ label, color = colors.muted, items, onPress }: Props) {
  const pieces = items.reduce((sum, { num }) => sum + num, 0)
  return (
    <Press guard={2000} onPress={() => onPress(items)} activeOpacity={0.9} style={styles.section}>
      <AppText style={[type.note, { color }]}>{label}</AppText>
      {items.length === 1 ? (
        <CheckoutItemRow item={items[0]} />
      ) : (
        <View style={styles.pictures}>
          {items.slice(0, SHOWN).map((item, i) => (
            <CheckoutPicture key={i} item={item} />
          ))}
          <View style={styles.count}>
            <AppText style={styles.pieces}>{`共${pieces}件`}</AppText>
            <ChevronRightIcon width={w1(5)} height={w1(9)} stroke={colors.hint} />
          </View>
        </View>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  section: { gap: w1(8), paddingVertical: w1(6) },
  pictures: { flexDirection: 'row', gap: w1(6) },
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    marginLeft: 'auto',
    gap: w1(4),
  },
  pieces: { ...type.note, color: colors.muted },
})
