import Svg, { Circle, G, Path } from 'react-native-svg'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { placeCalls } from '../../core/calls/places'
import { useAnswer } from '../../core/hooks/useAnswer'
import { service } from '../../core/service'
import type { chainPoints } from './chainPoints'

const cityColor = '#C5D5FB'

export const CHART_WIDTH = 310
export const CHART_HEIGHT = 241

const { cityList } = service({ cityList: placeCalls.cityList })

/** Turns longitude and latitude into a place on the chart, which shows `centre` in its middle. */
export const projection =
  (centre = [104, 36.5], zoom = 1) =>
  ([lng, lat]: number[]) => [
    (0.5 + ((lng - centre[0]) * zoom) / 64) * CHART_WIDTH,
    (0.5 - ((lat - centre[1]) * zoom) / 37) * CHART_HEIGHT,
  ]

interface Props extends ReturnType<typeof chainPoints> {
  project?: ReturnType<typeof projection>
  scale?: number
  countryColor?: string
}

/** The branches of a chain, each joined to its main store, over the country as a dot for every city. */
export function ChainChart({
  mainStorePoint,
  branchData,
  project: at = projection(),
  scale = 1,
  countryColor = cityColor,
}: Props) {
  const { data: cities = [] } = useAnswer(() => cityList())
  const country = cities.map(({ lng, lat }) => `M${at([lng, lat])}h0.1`).join('')
  const main = mainStorePoint && at(mainStorePoint)
  return (
    <Svg
      width={w1(CHART_WIDTH * scale)}
      height={w1(CHART_HEIGHT * scale)}
      viewBox={`0 0 ${CHART_WIDTH} ${CHART_HEIGHT}`}
    >
      <Path d={country} stroke={countryColor} strokeWidth={4} strokeLinecap="round" />
      {branchData.map(({ value, color }, place) => {
        const [x, y] = at(value)
        return (
          <G key={place}>
            {main && (
              <Path
                d={`M${main} Q${(main[0] + x) / 2 + 16},${Math.min(main[1], y) - 16} ${x},${y}`}
                stroke={color}
                fill="none"
              />
            )}
            <Circle cx={x} cy={y} r={9} fill={color} opacity={0.2} />
            <Circle cx={x} cy={y} r={4} fill={color} />
          </G>
        )
      })}
      {main && (
        <Circle cx={main[0]} cy={main[1]} r={5} fill={colors.badge} stroke={colors.surface} strokeWidth={2} />
      )}
    </Svg>
  )
}
