/*
 * Shows a product's picture and name on a card, with a second row of actions behind a toggle. Only
 * the visibility of that row is held here; the entry belongs to the owner, who hears of a deletion
 * or a cancellation through the callbacks and must change the list itself. A press on the product
 * opens its detail page.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { openView } from '../../core/routing/open'
import type { SourceRecord } from '../../core/types/source'
import { AlertDialog } from '../../core/utils/alerts'
import { goodsCover } from '../../core/utils/goodsMedia'
import { Press } from '../buttons/Press'
import { TextButton } from '../buttons/TextButton'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

export interface WarehouseEntry {
  code: string
  /**
   * Without a product the card still draws, with no name, and a press on it does nothing.
   */
  product?: SourceRecord
}

interface Props {
  data: WarehouseEntry
  /**
   * Gets only the code, whereas `onPressCancel` gets the whole entry.
   */
  onPressDel?: (code: string) => void
  onPressCancel?: (entry: WarehouseEntry) => void
}

/** One entry of a warehouse, which can be opened, deleted or cancelled. */
export function WarehouseEntryItem({ data, onPressDel, onPressCancel }: Props) {
  // Cancelling leaves the row open; only the toggle and a confirmed deletion close it.
  const [bShowMore, setShowMore] = useState(false)
  const { product } = data
  // Asks first: the callback handed to the dialog does the work, so the press alone deletes
  // nothing.
  const remove = () =>
    AlertDialog('提示', '确定要删除该仓储？', () => {
      // Closes the row before the owner is told, so a card that stays in the list does not keep
      // its actions open.
      setShowMore(false)
      onPressDel?.(data.code)
    })
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Press
          onPress={() => product && openView('GroupGoodsDetail', { data: product })}
          style={styles.entry}
        >
          <NetImage
            source={{ uri: goodsCover(product?.fileJson) }}
            width={w1(56)}
            height={w1(56)}
            borderRadius={radius.control}
          />
          <AppText numberOfLines={2} style={styles.name}>
            {product?.name}
          </AppText>
        </Press>
        <TextButton label="更多" onPress={() => setShowMore(!bShowMore)} />
      </View>
      {bShowMore && (
        <View style={styles.line}>
          <TextButton label="取消" onPress={() => onPressCancel?.(data)} />
          <TextButton label="删除" labelStyle={{ color: colors.danger }} onPress={remove} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { padding: w1(12), borderRadius: radius.card, backgroundColor: colors.surface },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  name: { ...type.strong, flex: 1 },
})
