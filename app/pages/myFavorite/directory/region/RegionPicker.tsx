import MapPin from 'lucide-react-native/icons/map-pin'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { placeCalls } from '../../../../core/calls/places'
import { useMount } from '../../../../core/hooks/lifetime'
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

/** The provinces, and beside them the cities of the chosen one. The lists load once, the first while it is closed. */
export function RegionPicker({ visible, region, onPick, onClose }: Props) {
  const [below, setBelow] = useState<Record<string, Area[]>>({})
  const [province, setProvince] = useState<Area | null>(null)

  const fetchBelow = async (code: string): Promise<Area[]> => {
    if (below[code]) return below[code]
    const answer = await provinceList(code)
    if (!answer.success) return []
    setBelow(known => ({ ...known, [code]: answer.data }))
    return answer.data
  }
  useMount(async () => {
    const [first] = await fetchBelow(COUNTRY)
    if (first) fetchBelow(first.code)
  })
  if (!visible) return null

  const highlight = (next: Area | null) => {
    setProvince(next)
    if (next) fetchBelow(next.code)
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
          {[null, ...(below[COUNTRY] ?? [])].map(one => (
            <SideRow
              key={one?.code ?? COUNTRY}
              name={one?.name ?? WHOLE_COUNTRY.name}
              selected={one === province}
              onPress={one === province ? undefined : () => highlight(one)}
            />
          ))}
        </ScrollView>
        <ScrollView key={province?.code}>
          {!province && entry(WHOLE_COUNTRY.name, WHOLE_COUNTRY)}
          {whole && entry(whole, { type: 'province', id: province.id, name: province.name })}
          {province && below[province.code]?.map(({ id, name }) => entry(name, { type: 'local', id, name }))}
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
