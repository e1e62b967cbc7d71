import CircleCheck from 'lucide-react-native/icons/circle-check'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

/** Tells an applicant to wait. `tick` is the size of the mark above the text. */
export function Waiting({
  text,
  tick,
  color = colors.text,
}: {
  text: string
  tick?: number
  color?: string
}) {
  return (
    <View style={styles.area}>
      {tick !== undefined && <CircleCheck size={tick} color={colors.main} strokeWidth={1.3} />}
      <AppText style={[type.label, { color, textAlign: 'center' }]}>{text}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { height: w1(375), alignItems: 'center', justifyContent: 'center', gap: w1(20) },
})
