import { useEffect, useState } from 'react'
import Svg, { Circle, G, Path } from 'react-native-svg'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { placeCalls } from '../core/calls/places'
import { service } from '../core/service'
import type { chainPoints } from './chainPoints'

const WIDTH = 310
const HEIGHT = 241

const { cityList } = service({ cityList: placeCalls.cityList })

const at = ([lng, lat]: number[]) => [((lng - 72) / 64) * WIDTH, ((55 - lat) / 37) * HEIGHT]

/** The branches of a chain, each joined to its main store, over the country as a dot for every city. */
export function ChainChart({ mainStorePoint, branchData }: ReturnType<typeof chainPoints>) {
  const [country, setCountry] = useState('')
  useEffect(() => {
    cityList().then(
      ({ success, data }) =>
        success && setCountry(data.map(({ lng, lat }) => `M${at([lng, lat])}h0.1`).join('')),
    )
  }, [])
  const main = mainStorePoint && at(mainStorePoint)
  return (
    <Svg width={w1(WIDTH)} height={w1(HEIGHT)} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      <Path d={country} stroke="#C5D5FB" strokeWidth={4} strokeLinecap="round" />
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
