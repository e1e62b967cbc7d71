import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { emit } from '../../core/events'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { places } from '../../core/places'
import { d } from '../../core/state'
import type { Area, City } from '../../core/types/places'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

const COUNTRY = '01'

const choose = (city: City) => emit('cityOnSelect', { city })

/** The list of provinces, and the cities of the selected one. It loads when it is shown for the first time. */
export function CityProvinceListView({ isShown }: { isShown: boolean }) {
  const [provinces, setProvinces] = useState<Area[]>([])
  const [cities, setCities] = useState<City[]>([])
  const [selected, setSelected] = useState('')
  const wanted = useRef('')
  /** The code of the province whose cities show. */
  const loaded = useRef('')

  const open = async ({ code, name }: Area) => {
    wanted.current = code
    setSelected(code)
    const { success, data } = await places.provinceList(code)
    // A slow answer for a province that is no longer selected is dropped.
    if (wanted.current !== code) return
    if (!success || !data) return setSelected(loaded.current)
    loaded.current = code
    // Only the list of all cities says where they lie.
    const known = (id: number) => d.cityList?.find(city => city.id === id)
    setCities(data.map(city => ({ ...city, ...known(city.id), pcode: code, province: name }) as City))
  }

  const loadProvinces = useEffectEvent(async () => {
    if (provinces.length) return
    const { success, data } = await places.provinceList(COUNTRY)
    if (!success || !data?.length || wanted.current) return
    setProvinces(data)
    open(data[0])
  })
  useEffect(() => {
    if (isShown) loadProvinces()
  }, [isShown])

  return (
    <View style={styles.columns}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.provinces}
        showsVerticalScrollIndicator={false}
      >
        {provinces.map(province => {
          const own = province.code === selected
          return (
            <Press
              key={province.code}
              data={province}
              onPress={own ? null : open}
              style={[styles.province, own && styles.selected]}
            >
              <AppText style={[type.body, { color: own ? colors.main : colors.text }]}>
                {province.name}
              </AppText>
            </Press>
          )
        })}
      </ScrollView>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.cities}
        contentContainerStyle={styles.grid}
      >
        {cities.map(city => (
          <Press key={city.code} data={city} onPress={choose} style={styles.city}>
            <AppText numberOfLines={1} style={type.body}>
              {city.name}
            </AppText>
          </Press>
        ))}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  provinces: { flexGrow: 0, width: '25%', backgroundColor: colors.page },
  province: { height: w1(48), alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: colors.surface },
  cities: { width: '75%', backgroundColor: colors.surface },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(10), padding: w1(12) },
  city: {
    width: '47%',
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: w1(8),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
