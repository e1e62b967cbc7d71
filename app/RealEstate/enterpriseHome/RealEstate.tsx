import type { VisitOrigin } from '../../core/followVisit'
import { EnterpriseHome } from './EnterpriseHome'
import type { HomeParams } from './homeParams'

/** The home under the name of its real-estate template. Opened so, it takes the origin of the visit too. */
export default function RealEstate(params: HomeParams & VisitOrigin) {
  return <EnterpriseHome params={params} origin={params} />
}
