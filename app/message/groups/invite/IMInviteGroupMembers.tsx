import type { MemberScreenParams } from '../params'
import { ClerkPicker } from './ClerkPicker'

/** Offers all card holders of the enterprise that the opener names. */
export default function IMInviteGroupMembers(params: MemberScreenParams) {
  return <ClerkPicker params={params} loadMerchantCode={async () => params.merchantData?.code ?? ''} />
}
