import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { locationArea } from '../../core/mapService'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { LocationRecord, MapPlace } from '../../core/types/places'
import {
  locatedRecord,
  openingRecord,
  type StoredAddress,
  UNKNOWN,
  withDetail,
  withRegion,
} from '../../core/utils/addressInput'
import { isEmojiCharacter } from '../../core/utils/texts'

interface State {
  record: LocationRecord
  /** Shows the stored address unchanged until the user has located a place. */
  asStored: boolean
}

/** An address that the user locates on the map and completes by hand. */
export class AddressEntry extends Model<State> {
  /** The user has picked a place or typed an address. */
  isEdited = false

  constructor(
    private screen: Screen,
    private stored: StoredAddress | null | undefined,
    asStored: boolean,
  ) {
    super({ record: openingRecord(stored), asStored })
  }

  start = (): void => {
    const { lng, lat, id } = this.state.record
    if (id !== UNKNOWN)
      this.find(place => this.set({ record: withRegion(this.state.record, place) }), lat, lng)
    else if (!this.stored) this.find(this.located, d.lat, d.lng)
  }

  /** Looks up the region of a point. The answer is dropped when the record has changed meanwhile. */
  private find(found: (place: MapPlace) => void, lat: number | null, lng: number | null) {
    const { record } = this.state
    const answer = (place: MapPlace) => {
      if (!this.screen.isGone && this.state.record === record) found(place)
    }
    locationArea(answer, lat, lng).catch(() => undefined)
  }

  private located = (place: MapPlace) => this.set({ record: locatedRecord(place), asStored: false })

  pickPlace = async (): Promise<void> => {
    const place = await openFor('LocationSelect', { location: this.state.record })
    if (!place) return
    this.isEdited = true
    this.located(place)
  }

  saveDetail = (typed: string): void => {
    const text = typed.trim()
    if (!text) return toast('输入地址不能为空')
    if (isEmojiCharacter(text)) return toast('输入地址不能包含表情符')
    this.isEdited = true
    this.set({ record: withDetail(this.state.record, text) })
  }
}
