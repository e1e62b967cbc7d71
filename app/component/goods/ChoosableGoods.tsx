import { StyleSheet, View } from 'react-native'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { toSource } from '../../core/utils/mediaAddress'
import { fen2yuan } from '../../core/utils/money'
import { Press } from '../buttons/Press'
import { SelectedMark } from '../inputs/SelectedMark'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { PriceText } from '../text/PriceText'
import { colors, radius, type } from '../theme'

const PICTURE = { width: w1(165), height: w1(185) }
export const TILE = { width: PICTURE.width, height: PICTURE.height + w1(66) }

interface Props {
  goods: GoodsEvent
  isChosen: boolean
  onPress: (goods: GoodsEvent) => void
}

/** Goods with the mark that says whether they are chosen. */
export function ChoosableGoods({ goods, isChosen, onPress }: Props) {
  return (
    <Press
      guard={0}
      data={goods}
      onPress={onPress}
      role="checkbox"
      aria-checked={isChosen}
      accessibilityLabel={goods.title}
      aria-valuetext={`¥${fen2yuan(goods.minPrice)}`}
      style={styles.tile}
    >
      <NetImage source={toSource(goodsCover(goods.fileJson))} {...PICTURE} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.body}>
          {goods.title}
        </AppText>
        <PriceText yuan={fen2yuan(goods.minPrice)} size={16} />
      </View>
      {isChosen && <View style={styles.frame} />}
      <View style={styles.mark}>
        <SelectedMark size={w1(22)} selected={isChosen} />
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  tile: {
    ...TILE,
    marginBottom: w1(15),
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  frame: {
    ...StyleSheet.absoluteFill,
    borderWidth: 2,
    borderColor: colors.main,
    borderRadius: radius.control,
  },
  texts: { flex: 1, justifyContent: 'center', paddingHorizontal: w1(10) },
  mark: { position: 'absolute', top: w1(8), right: w1(8) },
})
