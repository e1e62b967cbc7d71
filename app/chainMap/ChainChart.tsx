import Svg, { Circle, G, Path, Polygon } from 'react-native-svg'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import type { chainPoints } from './chainPoints'

const WIDTH = 310
const HEIGHT = 241

/** A rough outline of the land, as longitudes and latitudes. It is an ornament, not a border. */
const LAND = [
  [74, 39],
  [80, 42],
  [83, 47],
  [88, 49],
  [91, 45],
  [96, 43],
  [105, 41.7],
  [112, 44],
  [119, 47],
  [117, 49.5],
  [123, 53.5],
  [127, 50],
  [134, 48],
  [131, 43],
  [124, 40],
  [118, 39],
  [122, 37],
  [119, 35],
  [122, 31],
  [120, 26],
  [114, 22.3],
  [110, 20.5],
  [106, 22.8],
  [101, 21.5],
  [97.5, 24],
  [98.5, 28],
  [92, 27],
  [85, 28.3],
  [79, 31.5],
  [78, 35.5],
]

const at = ([lng, lat]: number[]) => [((lng - 72) / 64) * WIDTH, ((55 - lat) / 37) * HEIGHT]

/** The branches of a chain, each joined to its main store. */
export function ChainChart({ mainStorePoint, branchData }: ReturnType<typeof chainPoints>) {
  const main = mainStorePoint && at(mainStorePoint)
  return (
    <Svg width={w1(WIDTH)} height={w1(HEIGHT)} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
      <Polygon
        points={LAND.map(at).join(' ')}
        fill="#E8EFFF"
        stroke="#E8EFFF"
        strokeWidth={8}
        strokeLinejoin="round"
      />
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
