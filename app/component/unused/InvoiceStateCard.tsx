import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../layout/GradientGround'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

const startColor = '#6FA0FF'

/** The state of an invoice. Only its first line comes from data; the others are placeholders. */
export function InvoiceStateCard({ text }: { text: string }) {
  return (
    <View style={styles.card}>
      <GradientGround from={startColor} to={colors.main} />
      <AppText style={[type.label, styles.light]}>{text}</AppText>
      <AppText style={[type.display, styles.light]}>¥2000</AppText>
      <AppText style={[type.body, styles.light]}>申请中/已开出票</AppText>
      <AppText style={[type.note, styles.light]}>等待处理中：9天22小时10分36秒</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { height: w1(175), alignItems: 'center', justifyContent: 'center', gap: w1(6) },
  light: { color: colors.onMain },
})
