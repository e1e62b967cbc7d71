import type { VisitOrigin } from '../../core/followVisit'
import GuideRealEstate from './GuideRealEstate'

/** The home under the name of its real-estate template. Opened so, it takes the origin of the visit too. */
export default class RealEstate extends GuideRealEstate {
  protected origin = this.params as VisitOrigin
}
