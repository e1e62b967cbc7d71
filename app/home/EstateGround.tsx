import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { GradientGround } from '../component/layout/GradientGround'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'

const SKYLINE = 'M0 134V96h14V78h18v22h10V62h22v38h8V84h16v16h12V54h10l6-8 6 8h10v46h12V72h20v32h10V88h16v46z'
const skylineColors = { sky: '#FFF3DF', houses: '#FFB74D' }

/** A quiet skyline along the bottom of the card of a house or flat. */
export const EstateGround = () => (
  <View style={styles.ground}>
    <GradientGround from={colors.surface} to={skylineColors.sky} />
    <Svg width="100%" height="100%" viewBox="0 0 190 134" preserveAspectRatio="none">
      <Path d={SKYLINE} fill={skylineColors.houses} opacity={0.14} />
    </Svg>
  </View>
)

const styles = StyleSheet.create({
  ground: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(134) },
})
