import Svg, { Circle, Defs, G, Line, LinearGradient, Path, Stop, Text } from 'react-native-svg'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'

/** The colours of tickets. Those of one that can no longer be used are grey. */
export const couponColors = {
  tint: '#EAF1FF',
  tear: '#DCE3EE',
  spent: '#B9BEC7',
  spentTear: '#CDD1D8',
  spentText: '#D8D8D8',
}

const WIDTH = 343
const HEIGHT = 128
/** Where the ticket could be torn: the strip with its button lies below. */
const TEAR = 92
const NOTCH = 7
const CORNER = 12

const ticket = `M${CORNER} 0H${WIDTH - CORNER}a${CORNER} ${CORNER} 0 0 1 ${CORNER} ${CORNER}V${TEAR - NOTCH}a${NOTCH} ${NOTCH} 0 0 0 0 ${2 * NOTCH}V${HEIGHT - CORNER}a${CORNER} ${CORNER} 0 0 1-${CORNER} ${CORNER}H${CORNER}a${CORNER} ${CORNER} 0 0 1-${CORNER}-${CORNER}V${TEAR + NOTCH}a${NOTCH} ${NOTCH} 0 0 0 0-${2 * NOTCH}V${CORNER}a${CORNER} ${CORNER} 0 0 1 ${CORNER}-${CORNER}Z`

/** The ticket on which a coupon is printed. */
export function CouponGround({ usable }: { usable: boolean }) {
  return (
    <Svg width={w1(WIDTH)} height={w1(HEIGHT)} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      <Defs>
        <LinearGradient id="coupon" x1="0" y1="0" x2="1" y2="0">
          <Stop offset="0.3" stopColor={colors.surface} />
          <Stop offset="1" stopColor={couponColors.tint} />
        </LinearGradient>
      </Defs>
      <Path d={ticket} fill={usable ? 'url(#coupon)' : couponColors.spent} />
      <Line
        x1={16}
        x2={WIDTH - 16}
        y1={TEAR}
        y2={TEAR}
        stroke={usable ? couponColors.tear : couponColors.spentTear}
        strokeDasharray="4 4"
      />
    </Svg>
  )
}

const STAMPS = { used: '已使用', invalid: '已失效' }

/** Stamped on a coupon that can no longer be used. */
export function CouponStamp({ kind }: { kind: keyof typeof STAMPS }) {
  return (
    <Svg width={w1(104)} height={w1(104)} viewBox="0 0 104 104">
      <G rotation={-18} origin="52, 52" opacity={0.55}>
        <Circle cx={52} cy={52} r={38} fill="none" stroke={colors.onMain} strokeWidth={2.5} />
        <Circle
          cx={52}
          cy={52}
          r={33}
          fill="none"
          stroke={colors.onMain}
          strokeWidth={1}
          strokeDasharray="3 3"
        />
        <Text x={52} y={58.5} fill={colors.onMain} fontSize={18} fontWeight="700" textAnchor="middle">
          {STAMPS[kind]}
        </Text>
      </G>
    </Svg>
  )
}
