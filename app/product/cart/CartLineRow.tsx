import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import { toast } from '../../core/toast'
import type { CartLine } from '../../core/types/cart'
import { QuantityStepper } from '../choice/QuantityStepper'
import { numberRefusal } from '../purchaseCheck'
import { lineFault, skuOfLine } from './cartLine'
import { cartLineTags } from './cartTags'
import { getEventData } from './checkoutItem'
import { openGoodsOfLine } from './openGoodsOfLine'
import { TickBox } from './TickBox'

const PICTURE = w1(98)
const veilColors = { picture: '#FFFFFF99', fault: '#00000099' }

interface Props {
  line: CartLine
  ticked: boolean
  onTick: (lines: CartLine[], on: boolean) => void
  onNumber: (line: CartLine, num: number) => void
}

/** One choice in the cart. What can no longer be bought is marked and pale. */
export const CartLineRow = memo(function CartLineRow({ line, ticked, onTick, onNumber }: Props) {
  const { event, num } = line
  const fault = lineFault(line)
  const { title, skuproperty, price, imageUrl } = getEventData(line)

  const changeNumber = (step: 1 | -1) => {
    const refusal = numberRefusal(event, num, num + step, Number(skuOfLine(line)?.stock ?? 0))
    if (refusal) toast(refusal)
    else onNumber(line, num + step)
  }

  return (
    <View testID="cart-line" style={styles.row}>
      <TickBox label={title} ticked={ticked} onPress={() => onTick([line], !ticked)} />
      <Press
        onPress={() => openGoodsOfLine(line)}
        activeOpacity={0.9}
        accessibilityLabel={`查看${title ?? ''}`}
        aria-valuetext={fault}
      >
        <NetImage source={{ uri: imageUrl }} width={PICTURE} height={PICTURE} borderRadius={radius.control} />
        {Boolean(fault) && (
          <View style={styles.veil}>
            <AppText style={styles.fault}>{fault}</AppText>
          </View>
        )}
      </Press>
      <View style={styles.facts}>
        <Press onPress={() => openGoodsOfLine(line)} activeOpacity={0.9} style={styles.texts}>
          <AppText numberOfLines={2} style={[styles.title, Boolean(fault) && styles.pale]}>
            {cartLineTags(event, Boolean(fault)).map(({ text, color }) => (
              <AppText key={text} trim={false} style={styles.tagRoom}>
                <AppText trim={false} style={[styles.tag, { color, backgroundColor: `${color}14` }]}>
                  {`\u2009${text}\u2009`}
                </AppText>{' '}
              </AppText>
            ))}
            {title}
          </AppText>
          {Boolean(skuproperty) && (
            <AppText numberOfLines={3} style={styles.sku}>
              {skuproperty}
            </AppText>
          )}
        </Press>
        <View style={styles.foot}>
          <PriceText yuan={price} size={17} color={fault ? colors.hint : colors.price} />
          {!fault && <QuantityStepper num={num} onStep={changeNumber} />}
        </View>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingBottom: w1(12), paddingRight: w1(12) },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: veilColors.picture,
  },
  fault: {
    ...type.note,
    overflow: 'hidden',
    paddingHorizontal: w1(8),
    paddingVertical: w1(4),
    borderRadius: w1(12),
    color: colors.onMain,
    backgroundColor: veilColors.fault,
  },
  facts: { flex: 1, minHeight: PICTURE, marginLeft: w1(10), justifyContent: 'space-between', gap: w1(4) },
  texts: { alignItems: 'flex-start', gap: w1(4) },
  title: { ...type.body, color: colors.title },
  pale: { color: colors.hint },
  tagRoom: { fontSize: 10 },
  tag: { fontSize: 10, borderRadius: w1(3) },
  sku: {
    ...type.note,
    maxWidth: '100%',
    overflow: 'hidden',
    paddingHorizontal: w1(6),
    paddingVertical: w1(1),
    borderRadius: radius.tag,
    color: colors.muted,
    backgroundColor: colors.sunken,
  },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
