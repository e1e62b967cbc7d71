import Eye from 'lucide-react-native/icons/eye'
import EyeOff from 'lucide-react-native/icons/eye-off'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, pageMargin, radius, type } from '../../component/theme'
import type { SettlementSum } from '../../core/calls/enterprise'
import { openView } from '../../core/routing/open'
import type { State } from '../../core/store'
import { knownYuan } from '../../core/utils/money'

/** Where the gradient of the card begins. It ends in the main colour. */
const gradientColor = '#5B93FF'

/** The card at the head of the wallet. An eye hides its amounts. */
export function WalletSums({ unreadBills }: { unreadBills: number }) {
  const sums: SettlementSum = useSelector((state: State) => state.SettlementSumReducer)
  const [isShown, setShown] = useState(true)
  const yuan = (fen?: number) => (isShown ? knownYuan(fen) : '****')
  const Icon = isShown ? Eye : EyeOff
  const figures = [
    [
      '未审核/未到账',
      sums.order_pending === undefined ? undefined : sums.order_pending + (sums.OutstandingOrdersIncome ?? 0),
      'WalletOrderSettlementList',
    ],
    ['提现中', sums.paying, 'WalletWithdrawalCompanyHistory'],
    ['已结算', sums.settled, 'WalletWithdrawalCompanyHistory'],
  ] as const
  return (
    <View style={styles.card}>
      <GradientGround from={gradientColor} to={colors.main} />
      <View style={styles.row}>
        <View style={styles.figure}>
          <Press
            guard={0}
            onPress={() => setShown(!isShown)}
            accessibilityLabel={isShown ? '隐藏金额' : '显示金额'}
            aria-valuetext="可提现金额（元）"
            style={styles.row}
          >
            <AppText style={styles.label}>可提现金额（元）</AppText>
            <Icon size={w1(16)} color={colors.onMain} />
          </Press>
          <AppText style={styles.main}>{yuan(sums.order_waiting)}</AppText>
        </View>
        <Press onPress={() => openView('WalletSettlementWithdrawalCompany')} style={styles.button}>
          <AppText style={styles.action}>结算提现</AppText>
          <CountBadge type="number" count={unreadBills} propsStyles={styles.badge} />
        </Press>
      </View>
      <View style={styles.row}>
        {figures.map(([label, fen, name]) => (
          <Press key={label} onPress={() => openView(name)} style={styles.figure}>
            <AppText style={styles.label}>{label}</AppText>
            <AppText style={styles.amount}>{yuan(fen)}</AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    padding: w1(20),
    gap: w1(22),
    overflow: 'hidden',
    borderRadius: radius.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  figure: { flex: 1, gap: w1(4) },
  label: { ...type.note, color: colors.onMain, opacity: 0.85 },
  main: { ...type.display, color: colors.onMain },
  amount: { ...type.title, color: colors.onMain },
  button: {
    paddingHorizontal: w1(16),
    paddingVertical: w1(7),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  action: { ...type.strong, color: colors.main },
  badge: { position: 'absolute', top: -w1(6), right: -w1(4) },
})
