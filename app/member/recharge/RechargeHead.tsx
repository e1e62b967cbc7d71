import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import type { MemberBalance } from '../../core/types/member'
import { knownYuan } from '../../core/utils/money'

/** The lower end of the gradient, and the line between the figures. */
const headColors = { end: '#6FA0FF', line: '#FFFFFF66' }

/** What a member has charged with an enterprise, and what is left. */
export function RechargeHead({ total, balance }: Partial<MemberBalance>) {
  const figures = [
    ['当前累计充值金额', total],
    ['当前可用预充值', balance],
  ] as const
  return (
    <View style={styles.head}>
      <GradientGround from={colors.main} to={headColors.end} />
      {figures.map(([label, fen], index) => (
        <View key={label} style={[styles.figure, index > 0 && styles.divided]}>
          <PriceText yuan={knownYuan(fen)} size={26} color={colors.onMain} />
          <AppText style={styles.label}>{label}</AppText>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', paddingTop: w1(24), paddingBottom: w1(84) },
  figure: { flex: 1, alignItems: 'center', gap: w1(4) },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: headColors.line },
  label: { ...type.note, color: colors.onMain },
})
