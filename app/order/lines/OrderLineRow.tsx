import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { OrderItem } from '../../core/types/order'
import { fen2yuan } from '../../core/utils/money'
import { type AnyOrder, isRefunded } from '../../core/utils/orderLines'
import { lineCover, lineSpecification, lineTitle } from './lineFacts'

interface Props {
  order: AnyOrder
  line: OrderItem
  titleLines?: number
  onPress?: () => void
  /** Words about the goods. */
  tags?: ReactNode
  /** Drawn at the right of the tags. */
  children?: ReactNode
}

const PICTURE = w1(84)

/** One line of an order: what was bought, which one of it, how many, at what price, and whether it was paid back. */
export function OrderLineRow({ order, line, titleLines = 2, onPress, tags, children }: Props) {
  const cover = lineCover(line)
  const isOff = isRefunded(line)
  return (
    <Press accessibilityRole="none" onPress={onPress} style={styles.row}>
      {cover ? (
        <NetImage source={{ uri: cover }} width={PICTURE} height={PICTURE} borderRadius={radius.control} />
      ) : (
        <View style={styles.blank} />
      )}
      <View style={styles.texts}>
        <View style={styles.between}>
          <AppText numberOfLines={titleLines} style={styles.title}>
            {lineTitle(line)}
          </AppText>
          <PriceText
            yuan={fen2yuan(line.price)}
            size={15}
            color={isOff ? colors.hint : colors.title}
            style={styles.price}
          />
        </View>
        <View style={styles.between}>
          <AppText numberOfLines={3} style={styles.specification}>
            {lineSpecification(order, line)}
          </AppText>
          {isOff && <AppText style={styles.refunded}>已退款</AppText>}
          <AppText style={styles.note}>x{line.num ?? 0}</AppText>
        </View>
        <View style={styles.foot}>
          <View style={styles.tags}>{tags}</View>
          {children}
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(10) },
  blank: { width: PICTURE, height: PICTURE, borderRadius: radius.control, backgroundColor: colors.line },
  texts: { flex: 1, minHeight: PICTURE, gap: w1(4) },
  between: { flexDirection: 'row', justifyContent: 'space-between', gap: w1(12) },
  title: { ...type.body, flex: 1, lineHeight: 19 },
  price: { lineHeight: 19, fontWeight: '600' },
  specification: { ...type.note, flex: 1, color: colors.muted },
  refunded: { ...type.note, color: colors.danger },
  note: { ...type.note, color: colors.muted },
  foot: { flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: w1(6), rowGap: w1(4), flexShrink: 1 },
})
