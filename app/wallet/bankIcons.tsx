import Landmark from 'lucide-react-native/icons/landmark'
import type { ReactElement } from 'react'
import Svg, { Circle, Defs, G, LinearGradient, Rect, Stop, Text } from 'react-native-svg'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { bankLook } from './banks'

/** The round icon of a bank. */
export const getBankIcon = (bankName?: string | null, size = w1(20)): ReactElement => {
  const { sign, dark } = bankLook(bankName)
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Circle cx="12" cy="12" r="12" fill={dark} />
      {sign ? (
        <Text x="12" y="16.8" fontSize="13" fontWeight="700" fill={colors.onMain} textAnchor="middle">
          {sign}
        </Text>
      ) : (
        <G x={5} y={5}>
          <Landmark size={14} color={colors.onMain} strokeWidth={2.2} />
        </G>
      )}
    </Svg>
  )
}

/** The ground of a bank's card. */
export const getBankBgImg = (bankName?: string | null, width = w1(343), height = w1(140)): ReactElement => {
  const { sign, light, dark } = bankLook(bankName)
  return (
    <Svg width={width} height={height} viewBox="0 0 343 140" preserveAspectRatio="xMidYMid slice">
      <Defs>
        <LinearGradient id={`card${sign}`} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0" stopColor={light} />
          <Stop offset="1" stopColor={dark} />
        </LinearGradient>
      </Defs>
      <Rect width="343" height="140" fill={`url(#card${sign})`} />
      <Circle cx="300" cy="30" r="90" fill={colors.onMain} opacity="0.07" />
      <Circle cx="330" cy="120" r="60" fill={colors.onMain} opacity="0.06" />
      <Text
        x="290"
        y="118"
        fontSize="96"
        fontWeight="700"
        fill={colors.onMain}
        opacity="0.1"
        textAnchor="middle"
      >
        {sign}
      </Text>
    </Svg>
  )
}
