import Banknote from 'lucide-react-native/icons/banknote'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import CreditCard from 'lucide-react-native/icons/credit-card'
import Hourglass from 'lucide-react-native/icons/hourglass'
import IdCard from 'lucide-react-native/icons/id-card'
import LockKeyhole from 'lucide-react-native/icons/lock-keyhole'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { certStatus } from '../../account/certification/certStatus'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { wallet_money } from '../../core/appConstants'
import type { SettlementSum } from '../../core/calls/enterprise'
import { openView } from '../../core/routing/open'
import { openPage } from '../../core/routing/openPage'
import type { State } from '../../core/store'
import type { CertRecord } from '../../core/types/certification'
import { UNKNOWN } from '../../core/utils/money'

interface RowProps {
  icon: typeof Banknote
  title: string
  onPress: () => void
  children?: ReactNode
}

const Row = ({ icon: Icon, title, onPress, children }: RowProps) => (
  <Press onPress={onPress} style={styles.row}>
    <Icon size={w1(20)} color={colors.main} strokeWidth={1.7} />
    <AppText style={styles.title}>{title}</AppText>
    {children}
    <ChevronRight size={w1(16)} color={colors.hint} />
  </Press>
)

const explainAmounts = () => openPage(wallet_money, '金额问题')

/** The rows of the wallet that lead to other screens. */
export function WalletMenu({
  identity,
  onPayPassword,
}: {
  /** Null after a failure: nobody knows whether he is certified. */
  identity?: CertRecord | null
  onPayPassword: () => void
}) {
  const { bankCards }: SettlementSum = useSelector((state: State) => state.SettlementSumReducer)
  const { text, color, background } = certStatus(identity)
  return (
    <>
      <View style={styles.card}>
        <Row icon={ReceiptText} title="账单" onPress={() => openView('WalletBillList')} />
        <Row icon={Hourglass} title="未审核金额" onPress={() => openView('WalletOrderSettlementList')} />
        <Row icon={Banknote} title="提现记录" onPress={() => openView('WalletWithdrawalCompanyHistory')} />
      </View>
      <View style={styles.card}>
        <Row icon={CreditCard} title="银行卡" onPress={() => openView('MineBankCardList')}>
          <AppText style={styles.note}>{bankCards ?? UNKNOWN}张</AppText>
        </Row>
        <Row icon={LockKeyhole} title="支付密码" onPress={onPayPassword} />
        <Row icon={IdCard} title="实名认证" onPress={() => openView('AuthcIdentityCard')}>
          {identity !== null && (
            <AppText style={[styles.badge, { color, backgroundColor: background }]}>{text}</AppText>
          )}
        </Row>
        <Row icon={CircleQuestionMark} title="金额问题" onPress={explainAmounts} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: pageMargin,
    paddingVertical: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8), height: w1(52), paddingHorizontal: w1(16) },
  title: { ...type.label, flex: 1, marginLeft: w1(4) },
  note: { ...type.body, color: colors.muted },
  badge: { ...type.tiny, paddingHorizontal: w1(6), paddingVertical: 1, borderRadius: 7 },
})
