import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { SourceRecord } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { RowTag } from '../row/RowTag'
import { sourceFigures } from '../source/sourceFigures'

const SIDE = w1(166)
const TEXTS = w1(88)

/** Height in points, including the gap under the cell. */
export const sourceCellHeight = (): number => SIDE + TEXTS + w1(10)

interface Props {
  data: SourceRecord
  /** Names the brand, where the list holds the sources of several. */
  showsBrand?: boolean
  onPress: () => void
}

/** A source in a list of two columns. */
export function AgencyProductItem({ data, showsBrand, onPress }: Props) {
  const { price, earnings } = sourceFigures(data)
  return (
    <Press onPress={onPress} activeOpacity={0.9} style={styles.cell}>
      <NetImage source={{ uri: goodsCover(data.fileJson) }} width={SIDE} height={SIDE} />
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.strong}>
          {data.name}
        </AppText>
        <View style={styles.line}>
          <PriceText yuan={fen2yuan(price)} />
          {earnings > 0 && <RowTag text={`收益+${earnings}%`} color={colors.price} />}
        </View>
        <View style={styles.line}>
          {showsBrand && (
            <AppText numberOfLines={1} style={styles.brand}>
              {data.store?.shortName || data.store?.name}
            </AppText>
          )}
          <AppText style={styles.agents}>已有{data.agentNum ?? 0}人代理</AppText>
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  cell: {
    width: SIDE,
    alignSelf: 'center',
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  texts: { height: TEXTS, justifyContent: 'space-between', padding: w1(10) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: w1(6) },
  brand: { ...type.note, flexShrink: 1, color: colors.muted },
  agents: { ...type.note, color: colors.hint },
})
