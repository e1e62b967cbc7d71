import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Svg, { Circle, Ellipse, Path } from 'react-native-svg'
import { colors } from '../theme'
import { LocationMapView } from './LocationMapView'
import type { MapPoint } from './PlaceMap'

const shadowColor = '#00000030'

interface Props {
  center: MapPoint
  onMapClick: (point: MapPoint) => void
  onMapStatusChangeFinish: (status: { target: MapPoint }) => void
}

/** A map that moves under a pin. */
export function PickerMap(props: Props) {
  const { height } = useWindowDimensions()
  return (
    <View>
      <LocationMapView {...props} height={Math.round(height * 0.36)} />
      <View style={styles.middle}>
        <Svg width={32} height={46} viewBox="0 0 32 46" style={styles.pin}>
          <Ellipse cx={16} cy={42} rx={5} ry={2} fill={shadowColor} />
          <Path d="M16 40V24" stroke={colors.main} strokeWidth={3} strokeLinecap="round" />
          <Circle cx={16} cy={14} r={12} fill={colors.main} stroke={colors.onMain} strokeWidth={2} />
          <Circle cx={16} cy={14} r={4} fill={colors.onMain} />
        </Svg>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // The foot of the pin stands on the centre.
  pin: { marginBottom: 38 },
})
