import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { selectionIn } from '../productState'
import { chosenText, selectedSku } from '../skuSelection'

/** The chosen SKU at the head of a sheet: its picture, price, stock and values. */
export function ChosenSku({ data }: { data: GoodsEvent }) {
  const selection = useSelector((state: State) => selectionIn(state, data))
  const sku = selection && selectedSku(data, selection)
  const chosen = selection && chosenText(selection)
  return (
    <View style={styles.row}>
      <NetImage
        source={{ uri: sku?.url || goodsCover(data.fileJson) }}
        width={w1(92)}
        height={w1(92)}
        borderRadius={radius.control}
      />
      <View style={styles.texts}>
        <PriceText yuan={sku?.price === undefined ? '--' : fen2yuan(sku.price)} size={24} />
        <AppText style={styles.note}>{sku ? `库存 ${sku.stock ?? 0} 件` : '暂无该规格'}</AppText>
        {Boolean(chosen) && (
          <AppText numberOfLines={1} style={styles.chosen}>
            {`已选 ${chosen}`}
          </AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12) },
  texts: { flex: 1, justifyContent: 'flex-end', gap: w1(4) },
  note: { ...type.note, color: colors.muted },
  chosen: { ...type.body, color: colors.text },
})
