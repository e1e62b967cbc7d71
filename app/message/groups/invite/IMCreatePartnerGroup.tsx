import type { MemberScreenParams } from '../params'
import { PartnerPicker } from './PartnerPicker'

/** Chooses partners of one enterprise for a group. */
export default function IMCreatePartnerGroup(params: MemberScreenParams) {
  return <PartnerPicker params={params} />
}
