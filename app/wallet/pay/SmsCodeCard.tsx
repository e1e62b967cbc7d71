import { Pressable, StyleSheet, View } from 'react-native'
import { CloseButton } from '../../component/buttons/IconButton'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, shadow, type } from '../../component/theme'
import type { BankCardRecord } from '../../core/types/payment'
import { fen2yuan } from '../../core/utils/money'
import { getBankIcon } from '../bankIcons'
import { cardLabel } from './selection'

interface Props {
  card?: BankCardRecord | null
  /** Fen. */
  amount?: number | null
  code: string
  error: string
  onChange: (code: string) => void
  onPaste: () => void
  onSubmit: () => void
  onClose: () => void
}

export function SmsCodeCard({ card, amount, code, error, onChange, onPaste, onSubmit, onClose }: Props) {
  return (
    <Pressable accessible={false} tabIndex={-1} style={styles.card}>
      <View style={styles.header}>
        <View style={styles.close}>
          <CloseButton onPress={onClose} stroke={colors.muted} width={w1(12)} height={w1(12)} padding={16} />
        </View>
        <AppText style={styles.title}>输入支付短信验证码</AppText>
      </View>
      <Divider />
      <View style={styles.body}>
        {Boolean(amount) && (
          <View style={styles.amount}>
            <AppText style={styles.note}>支付金额</AppText>
            <AppText style={styles.sum}>¥{fen2yuan(amount)}</AppText>
          </View>
        )}
        {card?.bankCard && card.bank ? (
          <View style={styles.row}>
            <AppText style={styles.note}>支付卡号</AppText>
            <View style={styles.bank}>
              {getBankIcon(card.bank, w1(16))}
              <AppText style={styles.bankName}>{cardLabel(card)}</AppText>
            </View>
          </View>
        ) : null}
        <AppText style={styles.note}>支付短信验证码已发送</AppText>
        <View style={styles.field}>
          <AppTextInput
            value={code}
            onChangeText={onChange}
            placeholder="短信验证码"
            keyboardType="numeric"
            autoComplete="one-time-code"
            maxLength={6}
            autoFocus
            style={styles.input}
          />
          <Press guard={0} onPress={onPaste} style={styles.paste}>
            <AppText style={styles.link}>粘贴验证码</AppText>
          </Press>
        </View>
        {Boolean(error) && <AppText style={styles.error}>{error}</AppText>}
      </View>
      <Press once readsForm onPress={onSubmit} style={styles.submit}>
        <AppText style={styles.submitLabel}>提交支付</AppText>
      </Press>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(288),
    minHeight: w1(288),
    borderRadius: w1(6),
    backgroundColor: colors.surface,
    cursor: 'auto',
    ...shadow.float,
  },
  header: { height: w1(47), alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', left: 0, top: 0, bottom: 0, justifyContent: 'center' },
  title: { ...type.title, fontWeight: '500' },
  body: { flex: 1, paddingHorizontal: w1(16), paddingTop: w1(12), gap: w1(8) },
  amount: { alignItems: 'center', gap: w1(2) },
  sum: { ...type.display, fontSize: 26, lineHeight: 34 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bank: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  bankName: { fontSize: 13, color: colors.title },
  note: { ...type.note, color: colors.muted },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: w1(40),
    borderRadius: w1(6),
    backgroundColor: colors.sunken,
  },
  input: { flex: 1, minWidth: 0, height: '100%', paddingHorizontal: w1(12), fontSize: 16 },
  paste: { height: '100%', justifyContent: 'center', paddingHorizontal: w1(12) },
  link: { fontSize: 13, color: colors.main },
  error: { ...type.note, color: colors.danger },
  submit: {
    height: w1(40),
    margin: w1(16),
    marginTop: w1(12),
    borderRadius: w1(20),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.main,
  },
  submitLabel: { fontSize: 15, color: colors.onMain },
})
