import type { MemberScreenParams } from '../params'
import { ClerkPicker } from './ClerkPicker'

/** Invites card holders of the enterprise in `merchantData` into a group. */
export default function IMInviteGroupMembers(params: MemberScreenParams) {
  return <ClerkPicker params={params} loadMerchantCode={async () => params.merchantData?.code ?? ''} />
}
