import Check from 'lucide-react-native/icons/check'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { radius } from '../component/theme'
import { dark } from './look'

/** A mark of choice for dark grounds and covers. */
export function TickMark({ isTicked = false }: { isTicked?: boolean }) {
  return (
    <View style={[styles.ring, isTicked && styles.ticked]}>
      {isTicked && <Check size={w1(13)} color={dark.text} strokeWidth={3} />}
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
    borderColor: dark.text,
    backgroundColor: dark.veil,
  },
  ticked: { borderColor: dark.accent, backgroundColor: dark.accent },
})
