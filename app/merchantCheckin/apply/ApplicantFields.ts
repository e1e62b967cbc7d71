import type { AddressLocationInputHandle } from '../../component/places/AddressLocationInput'
import { Model } from '../../core/hooks/Model'
import { d } from '../../core/state'
import { type Applicant, EMPTY_APPLICANT, type FormPlace } from './applicant'

/** What an applicant has filled in. */
export class ApplicantFields extends Model<Applicant> {
  readonly address: { current: AddressLocationInputHandle | null } = { current: null }

  constructor() {
    super(EMPTY_APPLICANT)
  }

  get data(): Applicant & FormPlace {
    const { lat, lng, addr } = this.address.current?.getData() ?? { lat: d.lat, lng: d.lng, addr: '' }
    return { ...this.state, lat, lng, addr }
  }
}
