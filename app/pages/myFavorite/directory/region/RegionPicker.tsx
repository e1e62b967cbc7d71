import MapPin from 'lucide-react-native/icons/map-pin'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { placeCalls } from '../../../../core/calls/places'
import { useChange } from '../../../../core/hooks/lifetime'
import { useAnswer } from '../../../../core/hooks/useAnswer'
import { service } from '../../../../core/service'
import type { Area } from '../../../../core/types/places'
import { DropLayer, SideRow } from './DropLayer'
import { type Region, WHOLE_COUNTRY, wholeProvinceLabel } from './regions'

const { provinceList } = service(placeCalls)
const COUNTRY = '01'

interface Props {
  visible: boolean
  /** The region that is listed; its entry is marked. */
  region: Region
  onPick: (region: Region) => void
  onClose: () => void
}

/** The provinces, and beside them the cities of the chosen one. They load once, the first while the panel is closed. */
export function RegionPicker({ visible, region, onPick, onClose }: Props) {
  const provinces = useAnswer(() => provinceList(COUNTRY))
  /** By the code of their province. */
  const [cities, setCities] = useState<Record<string, Area[]>>({})
  const [province, setProvince] = useState<Area | null>(null)

  const fetchCities = async (code?: string) => {
    if (!code || cities[code]) return
    const { success, data } = await provinceList(code)
    if (success) setCities(known => ({ ...known, [code]: data }))
  }
  useChange(provinces.data, () => fetchCities(provinces.data?.[0]?.code))
  useChange(visible, () => visible && provinces.status === 'error' && provinces.reload())
  if (!visible) return null

  /** A tap on the chosen province asks for its cities again if they have failed. */
  const highlight = (next: Area | null) => {
    setProvince(next)
    fetchCities(next?.code)
  }
  const entry = (label: string, choice: Region) => {
    const isMarked = choice.type === region.type && choice.id === region.id
    return (
      <Press
        key={`${choice.type}${choice.id}`}
        data={choice}
        onPress={isMarked ? null : onPick}
        style={styles.entry}
      >
        {isMarked && <MapPin size={w1(14)} color={colors.main} />}
        <AppText style={[type.body, isMarked && styles.marked]}>{label}</AppText>
      </Press>
    )
  }
  const whole = province && wholeProvinceLabel(province.name)
  return (
    <DropLayer onClose={onClose}>
      <View testID="region-picker" style={styles.columns}>
        <ScrollView style={styles.left} showsVerticalScrollIndicator={false}>
          {[null, ...(provinces.data ?? [])].map(one => (
            <SideRow
              key={one?.code ?? COUNTRY}
              name={one?.name ?? WHOLE_COUNTRY.name}
              selected={one === province}
              onPress={() => highlight(one)}
            />
          ))}
        </ScrollView>
        <ScrollView key={province?.code}>
          {!province && entry(WHOLE_COUNTRY.name, WHOLE_COUNTRY)}
          {whole && entry(whole, { type: 'province', id: province.id, name: province.name })}
          {province && cities[province.code]?.map(({ id, name }) => entry(name, { type: 'local', id, name }))}
        </ScrollView>
      </View>
    </DropLayer>
  )
}

const styles = StyleSheet.create({
  columns: { width: '100%', height: w1(374), flexDirection: 'row', backgroundColor: colors.surface },
  left: { width: w1(112), flexGrow: 0, flexShrink: 0, backgroundColor: colors.sunken },
  entry: { height: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(4), paddingLeft: w1(20) },
  marked: { color: colors.main },
})
