import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, radius, type } from '../../component/theme'
import { promoter_wallet_money } from '../../core/appConstants'
import { openView } from '../../core/routing/open'
import { openPage } from '../../core/routing/openPage'
import type { State } from '../../core/store'
import { knownYuan } from '../../core/utils/money'
import { bannerEndColor, common } from '../parts'
import { useUnreadIncome } from './useUnreadIncome'

/** The ground of the strip with the lesser sums. */
const stripColor = '#FFFFFF1F'

const PARTS = [
  {
    label: '未审核',
    sum: 'merchant_pending',
    onPress: () => openView('WalletOrderSettlementList', { mode: 'merchant' }),
  },
  {
    label: '限时奖励金',
    sum: 'merchant_incomeWait',
    onPress: () => openView('WillIncome', { defaultType: 1 }),
  },
  { label: '已提现', sum: 'merchant_withdraw', onPress: () => openView('WalletWithdrawalCompanyHistory') },
]

/** The four sums of promotion income, each with the way to its list. */
export function EarningsCard({ onWithdraw }: { onWithdraw: () => void }) {
  const sums: Record<string, number> = useSelector((state: State) => state.SettlementSumReducer)
  const unread = useUnreadIncome()
  return (
    <View style={styles.card}>
      <GradientGround from={colors.main} to={bannerEndColor} sideways />
      <View style={styles.main}>
        <View style={common.fill}>
          <Press
            accessibilityLabel="金额问题"
            aria-valuetext="可提现(元)"
            onPress={() => openPage(promoter_wallet_money, '金额问题')}
            hitSlop={8}
            style={styles.help}
          >
            <AppText style={styles.label}>可提现(元)</AppText>
            <CircleQuestionMark size={w1(13)} color={colors.onMain} />
          </Press>
          <AppText style={[type.display, styles.white]}>{knownYuan(sums.merchant_waiting)}</AppText>
        </View>
        <Press
          accessibilityLabel="结算提现"
          aria-valuetext={`${unread || ''}`}
          onPress={onWithdraw}
          style={styles.button}
        >
          <AppText style={[type.strong, { color: colors.main }]}>结算提现</AppText>
          <CountBadge type="number" count={unread} fontSize={10} propsStyles={styles.badge} />
        </Press>
      </View>
      <View style={styles.parts}>
        {PARTS.map(({ label, sum, onPress }) => (
          <Press key={sum} onPress={onPress} style={styles.part}>
            <AppText style={[type.title, styles.white]}>{knownYuan(sums[sum])}</AppText>
            <AppText style={styles.label}>{label}</AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, overflow: 'hidden' },
  main: { ...common.row, padding: w1(20) },
  help: { ...common.row, gap: w1(4), alignSelf: 'flex-start', marginBottom: w1(4) },
  white: { color: colors.onMain },
  label: { ...type.note, color: colors.onMain, opacity: 0.88 },
  button: {
    paddingHorizontal: w1(18),
    paddingVertical: w1(8),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  badge: { top: -w1(6), right: -w1(2) },
  parts: { flexDirection: 'row', paddingVertical: w1(12), backgroundColor: stripColor },
  part: { flex: 1, alignItems: 'center' },
})
