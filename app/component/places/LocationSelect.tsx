import { Keyboard, StyleSheet, View } from 'react-native'
import type { PlaceTag } from '../../core/calls/places'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import type { City, LocationRecord, PlaceResult } from '../../core/types/places'
import { isSamePoint, nearbyKeyword, roundPoint, withPinned } from '../../core/utils/placePicker'
import { BaseScreen } from '../../shell/BaseScreen'
import { Page } from '../layout/Page'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { addr, geocode, location, poi, START } from './LocationMapView'
import { PickerMap } from './PickerMap'
import { PlaceList } from './PlaceList'
import type { MapPoint } from './PlaceMap'
import { PlaceSearchRow } from './PlaceSearchRow'
import { startOf } from './pickerStart'
import { TagChipRow } from './TagChipRow'

export interface LocationSelectParams {
  /** What the caller holds already. */
  location?: Partial<LocationRecord>
  callBack?: (place: PlaceResult) => void
  /** The event on which the place is announced. */
  selectEvent?: 'locationSelect'
}

interface Region {
  province: string
  city: string
}

interface State extends Region {
  center: MapPoint
  text: string
  /** Null before the first answer. */
  nearby: PlaceResult[] | null
  /** What the search by keyword found; null while that is hidden. */
  found: PlaceResult[] | null
  tag: PlaceTag | null
}

/** Picks a place: by moving or tapping the map, from the places around, or by searching in a city. */
export default class LocationSelect extends BaseScreen<LocationSelectParams, State> {
  state: State = { ...startOf(this.params.location), text: '', nearby: null, found: null, tag: null }

  /** The last centre that started a search. */
  private searched: MapPoint = { longitude: 0, latitude: 0 }
  /** The running search, of either kind; answers to earlier ones are dropped. */
  private turn = 0
  private searching = false
  private chosenCity?: City
  private pinned: PlaceResult | null = null
  private left = false

  componentDidMount() {
    if (!isSamePoint(this.state.center, START)) return
    location().then(({ data }) => this.setState({ center: data }), this.startInDefaultCity)
  }

  private startInDefaultCity = () => {
    const city = d.cityDefault
    if (!city?.lng) return this.setState({ nearby: [] })
    const center = { longitude: city.lng, latitude: city.lat }
    this.setState({ center, province: city.province ?? '', city: city.name })
  }

  componentWillUnmount() {
    this.turn++
    this.announceLeaving()
  }

  private announceLeaving() {
    if (!this.left) emit('mapShowEvent', true)
    this.left = true
  }

  /** A map that was given no centre reports its own start. */
  private mapMoved = ({ target }: { target: MapPoint }) => {
    if (!isSamePoint(roundPoint(target), START)) this.changeCenter(target)
  }

  private changeCenter = async (reported: MapPoint) => {
    const point = roundPoint(reported)
    if (point.longitude <= 0 || point.latitude <= 0 || isSamePoint(point, this.searched)) return
    this.searched = point
    if (this.searching) {
      this.searching = false
      return
    }
    const turn = ++this.turn
    const areas = await geocode(point.longitude, point.latitude).then(
      ({ result, data }) => (result ? data : null),
      () => null,
    )
    if (turn !== this.turn) return
    const { province, city, text } = this.state
    this.searchNearby(point, { province: areas?.province || province, city: areas?.city || city }, text)
  }

  private async searchNearby(point: MapPoint, region: Region, text: string) {
    const turn = ++this.turn
    const tag = this.state.tag?.name ?? ''
    const places = await poi(point.longitude, point.latitude, nearbyKeyword(region.city, text), tag).then(
      ({ result, data }) => (result ? data : []),
      () => [],
    )
    if (turn !== this.turn) return
    this.setState({
      ...region,
      text,
      center: point,
      found: null,
      nearby: withPinned(places, this.pinned, point),
    })
  }

  private again = (text: string) => {
    const { center, province, city } = this.state
    this.searchNearby(this.searched.longitude ? this.searched : center, { province, city }, text)
  }

  private type = async (text: string) => {
    this.setState({ text })
    if (!text.trim()) return this.dropSearch()
    const turn = ++this.turn
    this.searching = true
    const { province, city } = this.state
    const { lng, lat } = this.chosenCity ?? {}
    const found = await addr(province + city, text, lng, lat).then(
      ({ data }) => data,
      () => [],
    )
    if (turn !== this.turn) return
    this.searching = false
    this.setState({ found })
  }

  /** The places of a text that is gone are no longer wanted. */
  private dropSearch() {
    if (!this.searching) return
    this.searching = false
    this.turn++
    if (!this.state.nearby) this.again('')
  }

  private cancelSearch = () => {
    Keyboard.dismiss()
    this.searching = false
    this.setState({ text: '', found: null })
    this.again('')
  }

  private pin = (place: PlaceResult) => {
    const { lng, lat } = place.location
    this.pinned = place
    this.searching = false
    this.searched = roundPoint({ longitude: lng, latitude: lat })
    this.searchNearby(this.searched, place, '')
  }

  private filter = (tag: PlaceTag | null) => {
    this.setState({ tag }, () => this.again(this.state.text))
  }

  private changeCity = (city: City) => {
    this.chosenCity = city
    const center = { longitude: city.lng, latitude: city.lat }
    this.setState({ province: city.province ?? '', city: city.name, center })
  }

  private pick = (place: PlaceResult) => {
    const { callBack, selectEvent } = this.params
    const { name, address, location: point, province, city, district } = place
    this.announceLeaving()
    if (selectEvent) emit(selectEvent, { id: 0, name, addr: address, ...point, province, city, district })
    callBack?.(place)
    this.exitView()
  }

  renderContentView() {
    const { center, city, text, nearby, found, tag } = this.state
    return (
      <Page
        back={this.getBackView()}
        title="选择地点"
        backgroundColor={colors.surface}
        scroll={false}
        header={
          <PlaceSearchRow
            city={city}
            text={text}
            searching={Boolean(text || found)}
            onCity={() => this.openView('CitySelect', { onSelect: this.changeCity })}
            onChange={this.type}
            onCancel={this.cancelSearch}
          />
        }
      >
        <PickerMap center={center} onMapClick={this.changeCenter} onMapStatusChangeFinish={this.mapMoved} />
        <View style={styles.tags}>
          <TagChipRow
            selectedTag={tag}
            onPress={this.filter}
            color={colors.text}
            selectedBackgroundColor={colors.main}
          />
        </View>
        <PlaceList places={nearby} onPress={this.pick} />
        {found && (
          <View style={styles.found}>
            <PlaceList places={found} onPress={this.pin} />
          </View>
        )}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  tags: { paddingHorizontal: w1(12), paddingVertical: w1(8) },
  found: { ...StyleSheet.absoluteFill, backgroundColor: colors.surface },
})
