import { EnterpriseHome } from './EnterpriseHome'
import type { HomeParams } from './homeParams'

/** The way into every enterprise's home. */
export default function GuideRealEstate(params: HomeParams) {
  return <EnterpriseHome params={params} />
}
