import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { SourceRecord } from '../../core/types/source'
import { fen2yuan } from '../../core/utils/money'
import { getProductTypeCodeName } from '../../core/utils/productLabels'
import { RowTag } from '../row/RowTag'
import { sourceStateText } from '../row/rowFacts'
import { sourceFigures } from './sourceFigures'

/** Prices, name and terms of a source. */
export function SourceHeading({ data }: { data: SourceRecord }) {
  const { price, suggestedPrice, earnings, stock } = sourceFigures(data)
  return (
    <View style={styles.block}>
      <View style={styles.prices}>
        <PriceText yuan={fen2yuan(price)} size={26} />
        {suggestedPrice > 0 && data.typeCode !== 'estate' && (
          <AppText style={styles.note}>{`建议零售¥ ${fen2yuan(suggestedPrice)}`}</AppText>
        )}
      </View>
      {earnings !== 0 && (
        <AppText style={styles.earnings}>{`预计收益${earnings > 0 ? '+' : ''}${earnings}%`}</AppText>
      )}
      <AppText style={type.heading}>{data.name}</AppText>
      <View style={styles.terms}>
        <RowTag text={sourceStateText(data.status)} color={colors.danger} />
        <RowTag text={getProductTypeCodeName(data.typeCode)} color={colors.main} />
        <RowTag
          text={data.returnAble === 1 ? '支持退货' : '不可退货'}
          color={data.returnAble ? colors.success : colors.muted}
        />
        {data.sourceType === 'agent' && (
          <AppText
            style={[styles.note, styles.agents]}
          >{`已有${data.agentNum ?? 0}人代理，库存剩余${stock}`}</AppText>
        )}
      </View>
      {data.store?.certified === 0 && <AppText style={styles.stamp}>未认证</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: w1(6), padding: w1(16), backgroundColor: colors.surface },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: w1(10) },
  note: { ...type.note, color: colors.muted },
  earnings: { ...type.note, fontWeight: '600', color: colors.price },
  terms: { flexDirection: 'row', alignItems: 'center', gap: w1(6), marginTop: w1(4) },
  agents: { flex: 1, textAlign: 'right' },
  stamp: {
    ...type.strong,
    position: 'absolute',
    top: w1(18),
    right: w1(16),
    paddingHorizontal: w1(8),
    color: colors.hint,
    borderWidth: 2,
    borderColor: colors.hint,
    borderRadius: radius.tag,
    transform: [{ rotate: '-15deg' }],
  },
})
