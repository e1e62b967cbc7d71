import type { MemberScreenParams } from '../params'
import { PartnerPicker } from './PartnerPicker'

/** The partner picker over one enterprise. */
export default function IMCreatePartnerGroup(params: MemberScreenParams) {
  return <PartnerPicker params={params} />
}
