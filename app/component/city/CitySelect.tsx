import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { appTasks } from '../../core/appTasks'
import { emit } from '../../core/events'
import { RequestPermission } from '../../core/native/requestPermission'
import { places } from '../../core/places'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { City } from '../../core/types/places'
import { searchCities, withRecentCity } from '../../core/utils/citySearch'
import { BaseScreen } from '../../shell/BaseScreen'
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
  /** Takes the chosen city. Without it the city of the whole client changes. */
  onSelect?: (city: City) => void
}

interface State {
  text: string
  tab: number
  cities: City[] | null
}

const TABS = tabsOf(['城市列表', '省市列表'])

/** Picks a city: the one of the phone, a recent one, by letter, by province, or by its name. */
export default class CitySelect extends BaseScreen<CitySelectParams, State> {
  state: State = { text: '', tab: 0, cities: d.cityList?.length ? d.cityList : null }

  componentDidMount() {
    RequestPermission.checkLocationPermissions()
    appTasks.location().then(() => this.forceUpdate())
    this.listen('cityOnSelect', ({ city }) => this.selectCity(city))
    if (!this.state.cities) this.loadCities()
  }

  /** A failure leaves the cities that are known. */
  loadCities = () => {
    const show = () => this.setState({ cities: d.cityList ?? [] })
    const fail = () => {
      show()
      if (d.cityList?.length) toast('城市列表刷新失败')
    }
    if (!d.cityList?.length) this.setState({ cities: null })
    return places.cityList(show, fail)
  }

  selectCity = (city: City) => {
    const { onSelect } = this.params
    if (onSelect) onSelect(city)
    else {
      d.city = city
      emit('citySelected', city)
      save('historyCity', withRecentCity(d.historyCity ?? [], city, d.locationCity))
    }
    this.exitView()
  }

  keepHeight = ({ nativeEvent }: LayoutChangeEvent) => {
    d.WHEIGHT = nativeEvent.layout.height
  }

  renderContentView() {
    const { text, tab, cities } = this.state
    return (
      <View style={styles.screen} onLayout={this.keepHeight}>
        <TitleBarLayout
          leftView={this.getBackView()}
          rightView={
            <SearchField
              value={text}
              onChangeText={next => this.setState({ text: next })}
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
            onSelect={next => this.setState({ tab: next })}
            lazy={false}
            barProps={{ fontSize: 16 }}
            renderPage={(key, isShown) =>
              key === 0 ? (
                <CityIndexListView cities={cities} reload={this.loadCities} />
              ) : (
                <CityProvinceListView isShown={isShown} />
              )
            }
          />
          {text !== '' && (
            <CitySearchResults cities={searchCities(cities ?? [], text)} onPress={this.selectCity} />
          )}
        </AboveKeyboard>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  search: { flex: 1, paddingRight: w1(16) },
  field: { flexGrow: 0, flexBasis: 34 },
  input: { fontSize: 16, color: colors.title },
})
