import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { d } from '../../core/state'
import { distance } from '../../core/utils/places'
import type { ServicePlace } from './servicePlace'

/** Where goods are handed over, and how far that is. */
export function ServiceAddress({ place, onPress }: { place: ServicePlace; onPress: () => void }) {
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <AppText style={styles.label}>导航</AppText>
        <AppText style={styles.distance}>{`距离你 ${distance(place.lng, place.lat, d.lng, d.lat)}`}</AppText>
      </View>
      <Press guard={2000} onPress={onPress} style={styles.row}>
        <MapPin size={w1(16)} color={colors.main} />
        <AppText numberOfLines={2} style={styles.address}>
          {place.addr}
        </AppText>
        <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { paddingVertical: w1(12), gap: w1(8) },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { ...type.body, color: colors.muted },
  distance: { ...type.note, lineHeight: 20, color: colors.muted },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(6), minHeight: w1(28) },
  address: { ...type.body, flex: 1 },
})
