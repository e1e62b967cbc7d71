import Wallet from 'lucide-react-native/icons/wallet'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import { TickBox } from './TickBox'

interface Props {
  /** Fen that the member balances may pay. */
  balanceTotal: number
  isUsed: boolean
  onChange: () => void
  onDetail: () => void
}

/** Lets the balances charged in advance pay their part. */
export function DeductionRow({ balanceTotal, isUsed, onChange, onDetail }: Props) {
  return (
    <View style={styles.row}>
      <TickBox label="使用会员卡预充值抵扣" ticked={isUsed} onPress={balanceTotal ? onChange : undefined}>
        <AppText style={type.body}>使用会员卡预充值抵扣</AppText>
      </TickBox>
      <View style={styles.gap} />
      <Press onPress={onDetail} style={styles.detail}>
        {balanceTotal ? (
          <>
            <Wallet size={w1(14)} color={colors.main} />
            <AppText style={[type.note, !isUsed && styles.usable]}>
              {isUsed ? `抵用${fen2yuan(balanceTotal)}元` : '可用预充值抵扣'}
            </AppText>
            {isUsed && <ChevronRightIcon width={w1(5)} height={w1(9)} stroke={colors.hint} />}
          </>
        ) : (
          <AppText style={styles.none}>无可用预充值抵扣</AppText>
        )}
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(40),
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  gap: { flex: 1 },
  detail: { height: '100%', paddingRight: w1(14), flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  usable: { color: colors.main },
  none: { ...type.note, color: colors.hint },
})
