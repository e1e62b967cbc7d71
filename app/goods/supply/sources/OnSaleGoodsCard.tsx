import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { PriceText } from '../../../component/text/PriceText'
import { colors, radius, type } from '../../../component/theme'
import type { GoodsEvent } from '../../../core/types/goods'
import { goodsCover } from '../../../core/utils/goodsMedia'
import { fen2yuan } from '../../../core/utils/money'
import { openGoodsPage } from '../../goodsCommands'
import { PlayTag } from '../../row/RowTag'

const PICTURE = { width: w1(165), height: w1(185) }
const TEXTS = w1(68)

/** Height in points, including the gap under the card. */
export const onSaleCardHeight = (): number => PICTURE.height + TEXTS + w1(10)

/** Goods in a list of two columns; a tap opens their page. */
export function OnSaleGoodsCard({ data }: { data: GoodsEvent }) {
  return (
    <Press onPress={() => openGoodsPage(data)} activeOpacity={0.9} style={styles.card}>
      <NetImage source={{ uri: goodsCover(data.fileJson) }} {...PICTURE} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.strong}>
          {data.title}
        </AppText>
        <View style={styles.line}>
          <PriceText yuan={fen2yuan(data.minPrice)} />
          <PlayTag text={data.typeCodeName} />
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    width: PICTURE.width,
    alignSelf: 'center',
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  texts: { height: TEXTS, justifyContent: 'space-between', padding: w1(10) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
