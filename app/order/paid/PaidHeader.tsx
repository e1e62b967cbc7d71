import CircleCheck from 'lucide-react-native/icons/circle-check'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

const headerColors = { start: '#44A2FF', end: '#0080FF' }

interface Props {
  onBack: () => void
  actions: { text: string; onPress: () => void }[]
}

/** Says that a payment has worked, and leads on. */
export function PaidHeader({ onBack, actions }: Props) {
  return (
    <View style={styles.header}>
      <GradientGround from={headerColors.start} to={headerColors.end} />
      <StatusBarView isWhite />
      <View style={styles.bar}>
        <BackButton white onPress={onBack} />
      </View>
      <View style={styles.message}>
        <CircleCheck size={w1(28)} color={colors.onMain} />
        <AppText style={styles.title}>支付成功</AppText>
      </View>
      <View style={styles.actions}>
        {actions.map(({ text, onPress }) => (
          <Press key={text} onPress={onPress} hitSlop={w1(8)} style={styles.action}>
            <AppText style={styles.label}>{text}</AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { minHeight: w1(199), paddingBottom: w1(28), overflow: 'hidden' },
  bar: { height: 44, alignItems: 'flex-start' },
  message: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
    marginTop: w1(16),
  },
  title: { fontSize: 20, fontWeight: '600', color: colors.onMain },
  actions: { flexDirection: 'row', justifyContent: 'center', gap: w1(40), marginTop: w1(20) },
  action: {
    minWidth: w1(80),
    height: w1(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: w1(14),
    borderColor: colors.onMain,
  },
  label: { fontSize: 14, color: colors.onMain },
})
