import Check from 'lucide-react-native/icons/check'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { radius } from '../component/theme'
import { darkColors } from './look'

/** A check mark for dark backgrounds and covers. */
export function TickMark({ isTicked = false }: { isTicked?: boolean }) {
  return (
    <View style={[styles.ring, isTicked && styles.ticked]}>
      {isTicked && <Check size={w1(13)} color={darkColors.text} strokeWidth={3} />}
    </View>
  )
}

const styles = StyleSheet.create({
  ring: {
    width: w1(20),
    height: w1(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: darkColors.text,
    backgroundColor: darkColors.veil,
  },
  ticked: { borderColor: darkColors.accent, backgroundColor: darkColors.accent },
})
