import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { fittedFont, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import { TickBox } from './TickBox'

interface Props {
  allSelected: boolean
  onAll: () => void
  isEditing: boolean
  /** The price of the ticked lines in fen. */
  total: number
  onRemove: () => void
  onSettle: () => void
}

/** Ticks the whole cart, and settles or removes what is ticked. */
export function CartBar({ allSelected, onAll, isEditing, total, onRemove, onSettle }: Props) {
  return (
    <View style={styles.bar}>
      <TickBox label="全选" ticked={allSelected} onPress={onAll}>
        <AppText style={type.body}>全选</AppText>
      </TickBox>
      <View style={styles.gap} />
      {isEditing ? (
        <Press onPress={onRemove} style={[styles.button, styles.remove]}>
          <AppText style={styles.removeLabel}>移除购物车</AppText>
        </Press>
      ) : (
        <>
          <AppText style={type.body}>合计：</AppText>
          <PriceText yuan={total ? fen2yuan(total) : '0'} size={fittedFont(20)} />
          <Press onPress={onSettle} style={[styles.button, styles.settle]}>
            <AppText style={styles.settleLabel}>立即结算</AppText>
          </Press>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: pageMargin,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  gap: { flex: 1 },
  button: {
    height: w1(36),
    marginLeft: w1(12),
    paddingHorizontal: w1(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  settle: { backgroundColor: colors.main },
  settleLabel: { ...type.strong, color: colors.onMain },
  remove: { borderWidth: 1, borderColor: colors.danger },
  removeLabel: { ...type.body, color: colors.danger },
})
