import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import type { FreightArea } from '../../core/types/freight'
import { holds } from './provinceSets'

interface Props {
  provinces: FreightArea[]
  ticked: FreightArea[]
  onToggle: (area: FreightArea) => void
}

export const ProvinceGrid = memo(function ProvinceGrid({ provinces, ticked, onToggle }: Props) {
  return (
    <View style={styles.grid}>
      {provinces.map(area => (
        <Press
          key={area.provinceCode}
          guard={0}
          role="checkbox"
          aria-checked={holds(ticked, area)}
          onPress={() => onToggle(area)}
          style={styles.cell}
        >
          <SelectedMark size={w1(16)} selected={holds(ticked, area)} />
          <AppText numberOfLines={1} style={type.body}>
            {area.provinceName}
          </AppText>
        </Press>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: w1(16), paddingVertical: w1(6) },
  cell: { width: '25%', height: w1(38), flexDirection: 'row', alignItems: 'center', gap: w1(6) },
})
