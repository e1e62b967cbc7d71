import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { UnfoldView } from '../../component/motion/UnfoldView'
import { w1 } from '../../component/screenScale'
import { TagChip } from '../../component/tabs/TagChip'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import { DateTimePicker } from '../../component/wheel/DateTimePicker'
import { common } from '../parts'
import type { CityOption } from '../types'
import { changeFilters, dayLabels, type Filters } from './listQuery'
import type { EnterpriseList } from './useEnterpriseList'

const chipLook = {
  width: w1(80),
  height: w1(28),
  margin: 0,
  textMargin: 0,
  fontSize: 12,
  borderWidth: 0,
  borderRadius: radius.pill,
  color: colors.title,
  selectedColor: colors.main,
  unselectedBackgroundColor: colors.sunken,
  selectedBackgroundColor: `${colors.main}22`,
}

interface ChipsProps {
  title: string
  emptyText: string
  options: CityOption[]
  chosen?: string
  onChoose: (id: string) => void
}

function Chips({ title, emptyText, options, chosen, onChoose }: ChipsProps) {
  return (
    <>
      <AppText style={type.strong}>{title}</AppText>
      <View style={styles.chips}>
        {!options.length && <AppText style={common.note}>{emptyText}</AppText>}
        {options.map(({ id, name }) => (
          <TagChip key={id} {...chipLook} text={name} data={id} selected={id === chosen} onPress={onChoose} />
        ))}
      </View>
    </>
  )
}

const DAY_FIELDS = ['startTime', 'endTime'] as const

/** Chooses the days, the city and the category of a list of enterprises. */
export function FilterPanel({ list }: { list: EnterpriseList }) {
  const { filters, setFilters, cities, tags } = list
  const [activeDay, setActiveDay] = useState(0)
  const change = (part: Filters) => setFilters(changeFilters(filters, part))
  const apply = () => {
    list.setPanelOpen(false)
    list.pager.refresh(true)
  }
  const renderDay = (place: number) => (
    <DateTimePicker
      time={filters[DAY_FIELDS[place]]}
      onOpen={() => setActiveDay(place)}
      onSelect={day => change({ [DAY_FIELDS[place]]: day })}
    >
      <View style={[styles.day, place === activeDay && styles.activeDay]}>
        <AppText style={[type.body, place === activeDay && styles.blue]}>{dayLabels(filters)[place]}</AppText>
      </View>
    </DateTimePicker>
  )
  return (
    <UnfoldView style={styles.panel}>
      <BackKey onPress={() => list.setPanelOpen(false)} />
      <ScrollView contentContainerStyle={styles.content}>
        <AppText style={type.strong}>时间</AppText>
        <View style={styles.days}>
          {renderDay(0)}
          <AppText style={common.note}>至</AppText>
          {renderDay(1)}
        </View>
        <Chips
          title="推广的城市"
          emptyText="暂未有可选城市"
          options={cities}
          chosen={filters.cityId}
          onChoose={cityId => change({ cityId })}
        />
        <Chips
          title="推广的分类"
          emptyText="暂未有可选分类"
          options={tags.map(({ code, name }) => ({ id: code, name }))}
          chosen={filters.tagCode}
          onChoose={tagCode => change({ tagCode })}
        />
      </ScrollView>
      <View style={styles.buttons}>
        <Press onPress={() => setFilters({})} style={styles.button}>
          <AppText style={type.label}>重置</AppText>
        </Press>
        <Press readsForm onPress={apply} style={[styles.button, styles.done]}>
          <AppText style={[type.label, { color: colors.onMain }]}>完成</AppText>
        </Press>
      </View>
    </UnfoldView>
  )
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, backgroundColor: colors.surface, ...shadow.float },
  content: { padding: w1(16), gap: w1(10) },
  days: { ...common.row, justifyContent: 'space-around', marginBottom: w1(4) },
  day: {
    width: w1(125),
    alignItems: 'center',
    paddingVertical: w1(6),
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  activeDay: { borderColor: colors.main },
  blue: { color: colors.main },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(7), marginBottom: w1(4) },
  buttons: { flexDirection: 'row', height: w1(44) },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.sunken },
  done: { backgroundColor: colors.main },
})
