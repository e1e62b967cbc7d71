import { useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { appTasks } from '../../core/appTasks'
import { emit } from '../../core/events'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { RequestPermission } from '../../core/native/requestPermission'
import { places } from '../../core/places'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { City } from '../../core/types/places'
import { searchCities, withRecentCity } from '../../core/utils/citySearch'
import { BackButton } from '../bars/BackButton'
import { TitleBarLayout } from '../bars/TitleBarLayout'
import { AboveKeyboard } from '../layout/AboveKeyboard'
import { w1 } from '../screenScale'
import { SearchField } from '../search/SearchField'
import { tabsOf } from '../tabs/TopTabBar'
import { TopTabs } from '../tabs/TopTabs'
import { colors } from '../theme'
import { CityIndexListView } from './CityIndexListView'
import { CityProvinceListView } from './CityProvinceListView'
import { CitySearchResults } from './CitySearchResults'

export interface CitySelectParams {
  /** Only answers the chosen city to `openFor`. Otherwise the city of the whole client changes. */
  answersOnly?: boolean
}

const TABS = tabsOf(['城市列表', '省市列表'])

const keepHeight = ({ nativeEvent }: LayoutChangeEvent) => {
  d.WHEIGHT = nativeEvent.layout.height
}

/** Picks a city: the one in which the phone is, a recent one, by letter, by province, or by its name. */
export default function CitySelect({ answersOnly }: CitySelectParams) {
  const screen = useScreen()
  const reply = useReply<'CitySelect'>()
  const [text, setText] = useState('')
  const [tab, setTab] = useState(0)
  const [cities, setCities] = useState(d.cityList?.length ? d.cityList : null)

  /** Loads the list of cities. When that fails, the known ones stay. */
  const loadCities = async () => {
    if (!d.cityList?.length) setCities(null)
    const isLoaded = await places.cityList()
    setCities(d.cityList ?? [])
    if (!isLoaded && d.cityList?.length) toast('城市列表刷新失败')
  }

  const selectCity = (city: City) => {
    if (!answersOnly) {
      d.city = city
      emit('citySelected', city)
      save('historyCity', withRecentCity(d.historyCity ?? [], city, d.locationCity))
    }
    reply(city)
  }
  useListen('cityOnSelect', ({ city }) => selectCity(city))

  useMount(() => {
    appTasks.location().finally(() => {
      // Only after the client's own question: Android shows one at a time, and a host may ask too.
      if (!screen.isGone) RequestPermission.checkLocationPermissions()
    })
    if (!cities) loadCities()
  })

  return (
    <View style={styles.screen} onLayout={keepHeight}>
      <TitleBarLayout
        leftView={<BackButton />}
        rightView={
          <SearchField
            value={text}
            onChangeText={setText}
            placeholder="输入城市名或拼音"
            style={styles.field}
            inputStyle={styles.input}
          />
        }
        rightStyle={styles.search}
        layout="flex-start"
      />
      <AboveKeyboard>
        <TopTabs
          tabs={TABS}
          selected={tab}
          onSelect={setTab}
          lazy={false}
          barProps={{ fontSize: 16 }}
          renderPage={(key, isShown) =>
            key === 0 ? (
              <CityIndexListView cities={cities} reload={loadCities} />
            ) : (
              <CityProvinceListView isShown={isShown} />
            )
          }
        />
        {text !== '' && <CitySearchResults cities={searchCities(cities ?? [], text)} onPress={selectCity} />}
      </AboveKeyboard>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  search: { flex: 1, paddingRight: w1(16) },
  field: { flexGrow: 0, flexBasis: 34 },
  input: { fontSize: 16 },
})
