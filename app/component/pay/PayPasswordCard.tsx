import type { ReactNode, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { openViewAuto } from '../../core/routing/open'
import { Press } from '../buttons/Press'
import { CrossIcon } from '../icons'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'
import { PasswordInput, type PasswordInputHandle } from './PasswordInput'

interface Props {
  payType?: string
  tips?: string
  /** Yuan. */
  amount: string
  middleView?: ReactNode
  input: Ref<PasswordInputHandle>
  onClose: () => void
  onEnd: (pin: string) => void
}

const reset = () => openViewAuto('MineResetPayPassword')

export function PayPasswordCard({ payType, tips, amount, middleView, input, onClose, onEnd }: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Press guard={2000} onPress={onClose} accessibilityLabel="关闭" style={styles.close}>
          <CrossIcon width={w1(13)} height={w1(13)} strokeWidth={1.5} stroke={colors.muted} />
        </Press>
        <AppText style={type.title}>输入支付密码</AppText>
      </View>
      {middleView ?? (
        <View style={styles.middle}>
          {tips ? (
            <AppText numberOfLines={2} style={styles.tips}>
              {tips}
            </AppText>
          ) : (
            Boolean(payType) && (
              <AppText numberOfLines={2} style={styles.payType}>
                {payType}
              </AppText>
            )
          )}
          {amount !== '' && (
            <View style={styles.amount}>
              <AppText style={styles.currency}>¥</AppText>
              <AppText style={styles.sum}>{amount}</AppText>
            </View>
          )}
        </View>
      )}
      <PasswordInput ref={input} maxLength={6} onEnd={onEnd} onEscape={onClose} />
      <Press onPress={reset} style={styles.forgotten}>
        <AppText style={styles.link}>忘记密码</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(316),
    minHeight: w1(249),
    marginTop: w1(120),
    alignItems: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  header: { width: '100%', height: w1(52), alignItems: 'center', justifyContent: 'center' },
  close: {
    position: 'absolute',
    left: 0,
    width: w1(48),
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: w1(16),
    paddingHorizontal: w1(24),
  },
  payType: { ...type.body, color: colors.text, textAlign: 'center' },
  tips: { fontSize: 20, color: colors.danger, textAlign: 'center' },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: w1(4) },
  currency: { fontSize: 20, fontWeight: '700', color: colors.title },
  sum: { fontSize: 30, fontWeight: '700', color: colors.title },
  forgotten: { height: w1(44), justifyContent: 'center', paddingHorizontal: w1(16) },
  link: { fontSize: 12, color: colors.muted },
})
