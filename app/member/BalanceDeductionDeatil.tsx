import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { Page } from '../component/layout/Page'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { PriceText } from '../component/text/PriceText'
import { colors, pageMargin, radius, type } from '../component/theme'
import { useScreen } from '../core/hooks/useScreen'
import { openView } from '../core/routing/open'
import type { Enterprise } from '../core/types/enterprise'
import { getMerchantInfoHeadimg } from '../core/utils/enterpriseLabels'
import { fen2yuan } from '../core/utils/money'

export interface BalanceDeductionDeatilParams {
  /** What the buyer's balance with each enterprise pays of the order, in fen. */
  deductions: { merchant: Enterprise; amount: number }[]
}

/** How the balances charged in advance cover an order. */
export default function BalanceDeductionDeatil({ deductions }: BalanceDeductionDeatilParams) {
  const { key } = useScreen()
  /** After a charge this page closes too, since the order's deductions have changed. */
  const charge = ({ code: merchantCode, name }: Enterprise) =>
    openView('MemberBalanceRecharge', { merchantCode, name, go_back_key: key })
  const sum = deductions.reduce((all, { amount }) => all + amount, 0)
  return (
    <Page back title="预充值抵扣明细" contentStyle={styles.content}>
      <View style={styles.total}>
        <AppText style={styles.note}>本单可抵扣</AppText>
        <PriceText yuan={fen2yuan(sum)} size={32} color={colors.title} />
      </View>
      <View style={styles.card}>
        {deductions.map(({ merchant, amount }) => (
          <View key={merchant.code} style={styles.row}>
            <NetImage
              source={{ uri: getMerchantInfoHeadimg(merchant) }}
              width={w1(36)}
              height={w1(36)}
              borderRadius={w1(18)}
            />
            <View style={styles.texts}>
              <AppText numberOfLines={1} style={type.strong}>
                {merchant.name}
              </AppText>
              <AppText style={styles.note}>{`可抵扣 ¥${fen2yuan(amount)}`}</AppText>
            </View>
            <Press onPress={charge} data={merchant} hitSlop={w1(8)} style={styles.button}>
              <AppText style={styles.buttonLabel}>去充值</AppText>
            </Press>
          </View>
        ))}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: pageMargin, paddingBottom: w1(24) },
  total: { alignItems: 'center', paddingVertical: w1(24), gap: w1(4) },
  note: { ...type.note, color: colors.muted },
  card: { paddingHorizontal: w1(14), borderRadius: radius.card, backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', height: w1(68), gap: w1(10) },
  texts: { flex: 1, gap: w1(4) },
  button: {
    width: w1(64),
    height: w1(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.main,
    borderRadius: radius.pill,
  },
  buttonLabel: { ...type.note, color: colors.main },
})
