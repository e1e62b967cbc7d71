import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'

interface Props {
  isBusiness: boolean
  size?: number
}

/** The picture of a mode. */
export function ModePicture({ isBusiness, size = 250 }: Props) {
  const Icon = isBusiness ? BriefcaseBusiness : ShoppingBag
  const tint = isBusiness ? colors.main : colors.price
  const side = w1(size)
  return (
    <View style={[styles.box, { width: side, height: side }]}>
      <Svg width={side} height={side} viewBox="0 0 250 250" style={StyleSheet.absoluteFill}>
        <Circle cx="125" cy="125" r="112" fill={tint} fillOpacity="0.1" />
        <Circle cx="125" cy="125" r="76" fill={tint} />
        <Circle cx="216" cy="62" r="9" fill={tint} fillOpacity="0.35" />
        <Circle cx="30" cy="178" r="6" fill={tint} fillOpacity="0.5" />
      </Svg>
      <View>
        <Icon size={side * 0.27} color={colors.onMain} strokeWidth={1.6} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
