import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { BankCardRecord } from '../../core/types/payment'
import type { BilloutSum } from '../../core/types/settlement'
import { fen2yuan, minusYuan } from '../../core/utils/money'
import { getBankIcon } from '../bankIcons'
import { FactLines } from '../bills/FactLines'
import type { WithdrawFeeRule } from '../calls'
import type { MerchantBankCard } from '../promoterIncomeCalls'
import { cardText, netAmount, type PayeeKind } from './withdrawalRules'

/** Who is paid, and to which card. */
export interface WithdrawalTarget {
  payeeKind: PayeeKind
  card: MerchantBankCard & Partial<BankCardRecord>
}

interface Props {
  sum?: BilloutSum
  rule: WithdrawFeeRule
  card?: WithdrawalTarget['card'] | null
  /** Left out where there is no choice between user and enterprise. */
  payeeKind?: PayeeKind
  onPayee: () => void
  onCard: () => void
}

export const PAYEE_NAMES: Record<PayeeKind, string> = { user: '个人账户', merchant: '企业账户' }

const Choice = ({
  label,
  onPress,
  children,
}: {
  label: string
  onPress: () => void
  children: ReactNode
}) => (
  <Press onPress={onPress} style={styles.row}>
    <AppText style={styles.label}>{label}</AppText>
    {children}
    <View>
      <ChevronRight size={w1(16)} color={colors.hint} />
    </View>
  </Press>
)

export function WithdrawalForm({ sum, rule, card, payeeKind, onPayee, onCard }: Props) {
  const lines: [string, string][] = [
    ['提现金额', `¥${fen2yuan(sum?.packageAmount)}`],
    ['手续费', minusYuan(sum?.serviceAmount)],
  ]
  if (sum?.taxAmount) lines.push(['代扣税费', minusYuan(sum.taxAmount)])
  const percent = Number((rule.serviceRatio * 100).toFixed(2))
  return (
    <>
      <FactLines lines={[]}>
        {payeeKind && (
          <Choice label="收款方" onPress={onPayee}>
            <AppText style={type.body}>{PAYEE_NAMES[payeeKind]}</AppText>
          </Choice>
        )}
        <Choice label="到账银行卡" onPress={onCard}>
          <View>{card && getBankIcon(card.bank || card.bankName)}</View>
          <AppText style={[styles.card, styles.right]}>{card ? cardText(card) : '请添加银行卡'}</AppText>
        </Choice>
      </FactLines>
      <FactLines lines={lines}>
        <View style={styles.net}>
          <AppText style={styles.note}>到账金额</AppText>
          <AppText style={type.display}>¥{fen2yuan(netAmount(sum))}</AppText>
        </View>
      </FactLines>
      <AppText style={[styles.note, styles.rule]}>
        每笔收取{percent}%加{rule.servicePerAmount / 100}元手续费，预计24小时内到账
      </AppText>
    </>
  )
}

/** What the password sheet shows of a withdrawal of `amount` fen. */
export function WithdrawalSummary({
  target: { payeeKind, card },
  amount,
}: {
  target: WithdrawalTarget
  amount: number
}) {
  return (
    <View style={styles.summary}>
      <AppText style={styles.note}>提现至</AppText>
      <View style={styles.row}>
        <View>{getBankIcon(card.bank || card.bankName)}</View>
        <AppText style={styles.card}>{cardText(card, ' ')}</AppText>
        <AppText style={styles.tag}>
          {payeeKind === 'merchant' || card.isCompanyAccount ? '企业' : '个人'}
        </AppText>
      </View>
      <AppText style={type.display}>¥{fen2yuan(amount)}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(6), minHeight: w1(28) },
  label: { ...type.body, flexGrow: 1, flexShrink: 0, color: colors.muted },
  /** Banks may have long names. */
  card: { ...type.body, flexShrink: 1 },
  right: { textAlign: 'right' },
  net: {
    gap: w1(6),
    paddingBottom: w1(14),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  note: { ...type.note, color: colors.muted },
  rule: { marginHorizontal: w1(28), marginVertical: w1(12) },
  summary: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(2),
    paddingHorizontal: w1(16),
  },
  tag: {
    ...type.tiny,
    flexShrink: 0,
    paddingHorizontal: w1(4),
    borderRadius: radius.tag,
    color: colors.onMain,
    backgroundColor: colors.main,
  },
})
