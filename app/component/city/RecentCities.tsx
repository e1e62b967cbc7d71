import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { City } from '../../core/types/places'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

interface Props {
  /** The city in which the phone is. */
  here: City | null
  /** The cities that were chosen lately, oldest first. */
  recent: City[]
  onPress: (city: City) => void
}

export function RecentCities({ here, recent, onPress }: Props) {
  const { width } = useWindowDimensions()
  const size = { width: width / 4, height: width / 10 }
  const others = recent.filter(city => city.name !== here?.name).reverse()
  const chip = (city: City, located: boolean) => (
    <Press key={city.name} data={city} guard={2000} onPress={onPress} style={[styles.chip, size]}>
      {located && <MapPin size={w1(14)} color={colors.main} />}
      <AppText numberOfLines={1} style={styles.name}>
        {city.name}
      </AppText>
    </Press>
  )
  return (
    <View style={styles.header}>
      <AppText style={styles.title}>定位/最近访问</AppText>
      <View style={styles.chips}>
        {here && chip(here, true)}
        {others.map(city => chip(city, false))}
        {!here && !others.length && <AppText style={styles.none}>暂无</AppText>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: w1(16), paddingTop: w1(14) },
  title: { ...type.note, color: colors.muted },
  chips: { flexDirection: 'row', gap: w1(10), marginTop: w1(10) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(4),
    paddingHorizontal: w1(8),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  name: { ...type.body, flexShrink: 1 },
  none: { ...type.body, color: colors.hint },
})
