import { StyleSheet, View } from 'react-native'
import { CHART_HEIGHT, CHART_WIDTH, ChainChart, projection } from '../../../card/chainMap/ChainChart'
import { type ChainRecords, chainPoints } from '../../../card/chainMap/chainPoints'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { pointsColors } from './pointsColors'
import { apart, type District, getAllBranchStore } from './pointsRules'

interface Props {
  records: ChainRecords
  /** Null for the whole country. */
  district: District | null
  onChoose: (district: District | null) => void
}

const SCALE = 375 / CHART_WIDTH
const PROVINCE_ZOOM = 7
const MARKER = 80
/** What the way back to the whole country takes of the map's height. */
const BACK = 42

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length

/** One marker for each district, with the number of its stores. */
const markersOf = (districts: District[]) => {
  const markers = new Map<string, District & { count: number }>()
  for (const district of districts) {
    const known = markers.get(district.cityCode)
    if (known) known.count++
    else if (district.point.length) markers.set(district.cityCode, { ...district, count: 1 })
  }
  // From north to south, so that their labels keep that order.
  return [...markers.values()].sort((one, other) => other.point[1] - one.point[1])
}

/** The chain over the country with a marker for each province; in a chosen province, one for each city. */
export function PointsMap({ records, district, onChoose }: Props) {
  const { provinces, cities } = getAllBranchStore(records.pageAllStoreData.list)
  const markers = markersOf(
    district ? cities.filter(city => city.provinceCode === district.provinceCode) : provinces,
  )
  const centre = [0, 1].map(axis => mean(markers.map(({ point }) => point[axis])))
  const project = district && markers.length ? projection(centre, PROVINCE_ZOOM) : projection([108, 34], 1.35)
  const chain = chainPoints(records)
  const labels = apart(
    markers.map(({ name, count, point }) => {
      const [x, y] = project(point).map(value => value * SCALE)
      return { x, y: y - 17, width: Math.min(MARKER, 12 * name.length + 7 * `${count}`.length + 20) }
    }),
    CHART_WIDTH * SCALE,
    CHART_HEIGHT * SCALE - (district ? BACK : 0),
  )
  const branchData = markers.map(({ name, point }) => ({ name, value: point, color: pointsColors.store }))
  return (
    <View style={styles.map}>
      <ChainChart
        {...chain}
        branchData={branchData}
        project={project}
        scale={SCALE}
        countryColor={pointsColors.country}
      />
      {markers.map((marker, place) => {
        const { x, y } = labels[place]
        const isChosen = marker.cityCode === district?.cityCode
        return (
          <View key={marker.cityCode} style={[styles.place, { left: w1(x - MARKER / 2), top: w1(y - 10) }]}>
            <Press
              accessibilityLabel={marker.name}
              aria-valuetext={`${marker.count}`}
              aria-selected={isChosen}
              hitSlop={8}
              onPress={() => onChoose(marker)}
              style={[styles.marker, isChosen && styles.chosen]}
            >
              <AppText
                style={[type.note, { color: colors.onMain }]}
              >{`${marker.name} ${marker.count}`}</AppText>
            </Press>
          </View>
        )
      })}
      {district && (
        <Press onPress={() => onChoose(null)} style={[styles.marker, styles.back]}>
          <AppText style={[type.note, { color: colors.onMain }]}>返回全国</AppText>
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden' },
  place: { position: 'absolute', width: w1(MARKER), alignItems: 'center', pointerEvents: 'box-none' },
  marker: {
    paddingHorizontal: w1(7),
    paddingVertical: w1(2),
    borderRadius: radius.pill,
    backgroundColor: pointsColors.marker,
  },
  chosen: { backgroundColor: colors.main },
  back: {
    position: 'absolute',
    left: w1(16),
    bottom: w1(12),
    paddingHorizontal: w1(12),
    paddingVertical: w1(6),
  },
})
