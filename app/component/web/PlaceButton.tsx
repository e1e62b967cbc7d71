import LocateFixed from 'lucide-react-native/icons/locate-fixed'
import { StyleSheet, View } from 'react-native'
import { emit } from '../../core/events'
import { Press } from '../Press'
import { w1 } from '../screenScale'
import { colors, radius, shadow } from '../theme'

/** The place that a page is about. */
export interface GpsData {
  address?: string
  lng?: number | string
  lat?: number | string
}

/** Opens the place of a page on the map; nothing shows without an address and a point. */
export function PlaceButton({ place }: { place?: GpsData | null }) {
  if (!place?.address || !place.lng || !place.lat) return null
  const { address, lng, lat } = place
  const location = { lng: Number(lng), lat: Number(lat), addr: address.replace(/\s/g, ''), name: '定位导航' }
  const open = () => emit('NavView', { func: 'navigate', name: 'LocationFullScreen', options: { location } })
  return (
    <View style={styles.row}>
      <Press guard={2000} onPress={open} accessibilityLabel="定位导航" style={styles.button}>
        <LocateFixed size={w1(23)} color={colors.main} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    top: 70,
    right: 20,
    width: '100%',
    height: w1(41),
    alignItems: 'flex-end',
    pointerEvents: 'box-none',
  },
  button: {
    width: w1(41),
    height: w1(41),
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
    ...shadow.float,
  },
})
