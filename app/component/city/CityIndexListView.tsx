import { useMemo } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { emit } from '../../core/events'
import { useData } from '../../core/hooks/useData'
import { d } from '../../core/state'
import type { City } from '../../core/types/places'
import { letterSections } from '../../core/utils/pinyin'
import { Press } from '../buttons/Press'
import { IndexedSectionList } from '../lists/IndexedSectionList'
import { w1 } from '../screenScale'
import { MultiStateView } from '../states/MultiStateView'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import { RecentCities } from './RecentCities'

const choose = (city: City) => emit('cityOnSelect', { city })

interface Props {
  /** Null while they load for the first time. */
  cities: City[] | null
  /** Loads the cities again. */
  reload: () => Promise<void>
}

/** The height of a section header, of a row, and of the box with the touched letter. */
const HEIGHT = 50

/** Every city by its first letter, under the city in which the phone is and the recent ones. */
export function CityIndexListView({ cities, reload }: Props) {
  const { width } = useWindowDimensions()
  const here = useData('locationCity')
  const sections = useMemo(() => letterSections(cities ?? [], city => city.name), [cities])
  const loaded = cities?.length ? 'content' : 'error'
  return (
    <MultiStateView
      status={cities ? loaded : 'init'}
      onErrorPress={reload}
      renderContentView={() => (
        <IndexedSectionList
          sections={sections}
          letters={['*', ...sections.map(({ sortLetters }) => sortLetters)]}
          bubbleSize={HEIGHT}
          onRefresh={reload}
          showHeader
          headerHeight={width / 12 + 64}
          renderHeader={() => <RecentCities here={here} recent={d.historyCity ?? []} onPress={choose} />}
          sectionHeight={HEIGHT}
          renderSection={section => (
            <View style={styles.section}>
              <AppText style={styles.letter}>{sections[section].sortLetters}</AppText>
            </View>
          )}
          rowHeight={HEIGHT}
          renderItem={({ section, row }) => {
            const city = sections[section].items[row]
            return (
              <Press guard={0} data={city} onPress={choose} style={styles.row}>
                <AppText style={type.label}>{city.name}</AppText>
              </Press>
            )
          }}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({
  section: { flex: 1, justifyContent: 'center', paddingHorizontal: w1(16), backgroundColor: colors.page },
  letter: { ...type.strong, color: colors.muted },
  row: {
    flex: 1,
    justifyContent: 'center',
    marginHorizontal: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
