import CircleCheck from 'lucide-react-native/icons/circle-check'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { AppText } from '../AppText'
import { BackButton } from '../BackButton'
import { Press } from '../Press'
import { StatusBarView } from '../StatusBarView'
import { w1 } from '../screenScale'
import { colors } from '../theme'

interface Props {
  onBack: () => void
  /** The ways on, from left to right. */
  buttons: { label: string; onPress: () => void }[]
}

/** Tells that something is paid, and where to go from here. */
export function PaySuccessHeader({ onBack, buttons }: Props) {
  return (
    <View style={styles.header}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} preserveAspectRatio="none">
        <Defs>
          <LinearGradient id="paid" x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor="#44A2FF" />
            <Stop offset="1" stopColor="#0080FF" />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#paid)" />
      </Svg>
      <StatusBarView isWhite />
      <View style={styles.back}>
        <BackButton white onPress={onBack} />
      </View>
      <View style={styles.title}>
        <CircleCheck size={w1(24)} color={colors.onMain} />
        <AppText style={styles.titleLabel}>支付成功</AppText>
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ label, onPress }) => (
          <Press key={label} guard={2000} onPress={onPress} hitSlop={w1(8)} style={styles.button}>
            <AppText style={styles.label}>{label}</AppText>
          </Press>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { height: w1(199), overflow: 'hidden' },
  back: { height: w1(52), alignItems: 'flex-start' },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: w1(8) },
  titleLabel: { fontSize: 20, lineHeight: 28, fontWeight: '500', color: colors.onMain },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: w1(40), marginTop: w1(16) },
  button: {
    width: w1(80),
    height: w1(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: w1(14),
    borderColor: colors.onMain,
  },
  label: { fontSize: 14, lineHeight: 18, color: colors.onMain },
})
