import { Keyboard } from 'react-native'
import type { PlaceTag } from '../../core/calls/places'
import { Model } from '../../core/hooks/Model'
import { NOTHING_FOUND } from '../../core/mapKit'
import { d } from '../../core/state'
import type { City, LocationRecord, PlaceResult } from '../../core/types/places'
import { isSamePoint, nearbyKeyword, roundPoint, withPinned } from '../../core/utils/placePicker'
import { addr, geocode, location, poi, START } from './LocationMapView'
import type { MapPoint } from './PlaceMap'
import { startOf } from './pickerStart'

interface Region {
  province: string
  city: string
}

/** `failed` when the map's service could not be reached. */
export type FoundPlaces = PlaceResult[] | 'failed'

interface State extends Region {
  center: MapPoint
  text: string
  /** Null before the first answer. */
  nearby: FoundPlaces | null
  /** What the search by keyword found; null while that is hidden. */
  found: FoundPlaces | null
  tag: PlaceTag | null
}

/** The searches of the place picker: around the centre of its map, and by keyword in a city. */
export class PlacePicker extends Model<State> {
  /** The last centre that started a search. */
  private searched: MapPoint = { longitude: 0, latitude: 0 }
  /** The running search, of either kind; answers to earlier ones are dropped. */
  private turn = 0
  private isSearching = false
  private chosenCity?: City
  private pinned: PlaceResult | null = null

  constructor(given?: Partial<LocationRecord>) {
    super({ ...startOf(given), text: '', nearby: null, found: null, tag: null })
  }

  start = (): void => {
    if (!isSamePoint(this.state.center, START)) return
    location().then(({ data }) => this.begin({ center: data }), this.startInDefaultCity)
  }

  /** The user may have moved the map or chosen a city before anybody knew where to begin. */
  private begin(start: Partial<State>) {
    if (isSamePoint(this.state.center, START)) this.set(start)
  }

  /** Drops the answers of running searches. */
  stop = (): void => {
    this.turn++
  }

  private startInDefaultCity = () => {
    const city = d.cityDefault
    if (!city?.lng) return this.begin({ nearby: [] })
    const center = { longitude: city.lng, latitude: city.lat }
    this.begin({ center, province: city.province ?? '', city: city.name })
  }

  /** The map reports its default centre too, which must not start a search. */
  mapMoved = ({ target }: { target: MapPoint }): void => {
    if (!isSamePoint(roundPoint(target), START)) this.changeCenter(target)
  }

  changeCenter = async (reported: MapPoint): Promise<void> => {
    const point = roundPoint(reported)
    if (point.longitude <= 0 || point.latitude <= 0 || isSamePoint(point, this.searched)) return
    this.searched = point
    if (this.isSearching) {
      this.isSearching = false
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
      ({ data }) => data,
      () => null,
    )
    if (turn !== this.turn) return
    const shown = withPinned(places ?? [], this.pinned, point)
    const nearby = places || shown.length ? shown : 'failed'
    this.set({ ...region, text, center: point, found: null, nearby })
  }

  /** Loads again what has failed. */
  retry = (): void => {
    if (this.state.found && this.state.text.trim()) return void this.type(this.state.text)
    this.set({ nearby: null, found: null })
    this.searchAgain(this.state.text)
  }

  private searchAgain(text: string) {
    const { center, province, city } = this.state
    this.searchNearby(this.searched.longitude ? this.searched : center, { province, city }, text)
  }

  type = async (text: string): Promise<void> => {
    this.set({ text })
    if (!text.trim()) return this.dropSearch()
    const turn = ++this.turn
    this.isSearching = true
    const { province, city } = this.state
    const { lng, lat } = this.chosenCity ?? {}
    const found = await addr(province + city, text, lng, lat).then(
      ({ data }) => data,
      ({ message }) => (message === NOTHING_FOUND ? [] : ('failed' as const)),
    )
    if (turn !== this.turn) return
    this.isSearching = false
    this.set({ found })
  }

  /** Cancels the search for a text that the user has deleted. */
  private dropSearch() {
    if (!this.isSearching) return
    this.isSearching = false
    this.turn++
    if (!this.state.nearby) this.searchAgain('')
  }

  cancelSearch = (): void => {
    Keyboard.dismiss()
    this.isSearching = false
    this.set({ text: '', found: null })
    this.searchAgain('')
  }

  /** Moves the map to a place that was found, which then leads the list. */
  pin = (place: PlaceResult): void => {
    const { lng, lat } = place.location
    this.pinned = place
    this.isSearching = false
    this.searched = roundPoint({ longitude: lng, latitude: lat })
    this.searchNearby(this.searched, place, '')
  }

  filter = (tag: PlaceTag | null): void => {
    this.set({ tag })
    this.searchAgain(this.state.text)
  }

  changeCity = (city: City): void => {
    this.chosenCity = city
    const center = { longitude: city.lng, latitude: city.lat }
    this.set({ province: city.province ?? '', city: city.name, center })
  }
}
