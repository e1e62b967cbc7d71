import Building from 'lucide-react-native/icons/building'
import { StyleSheet, View } from 'react-native'
import Svg, { Polygon } from 'react-native-svg'
import { w1 } from '../../../component/screenScale'
import { colors, radius } from '../../../component/theme'

const SIZE = w1(30)

/** The mark at the corner of a real-estate enterprise's card. */
export function EstateCorner() {
  return (
    <View style={styles.corner}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 30 30" style={StyleSheet.absoluteFill}>
        <Polygon points="0,0 30,0 0,30" fill={colors.warning} />
      </Svg>
      <Building size={w1(11)} color={colors.onMain} strokeWidth={2.4} />
    </View>
  )
}

const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    top: w1(10),
    left: w1(16),
    width: SIZE,
    height: SIZE,
    padding: w1(4),
    borderTopLeftRadius: radius.card,
    overflow: 'hidden',
  },
})
