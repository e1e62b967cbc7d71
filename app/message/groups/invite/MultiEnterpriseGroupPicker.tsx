import type { MemberScreenParams } from '../params'
import { PartnerPicker } from './PartnerPicker'

/** Chooses partners of several enterprises for a group. */
export default function MultiEnterpriseGroupPicker(params: MemberScreenParams) {
  return <PartnerPicker several params={params} />
}
