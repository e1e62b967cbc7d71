import type { MemberScreenParams } from '../params'
import { PartnerPicker } from './PartnerPicker'

/** The partner picker over several enterprises at once. */
export default function MultiEnterpriseGroupPicker(params: MemberScreenParams) {
  return <PartnerPicker several params={params} />
}
