import { wxMinIdTLYJ } from '../appConstants'
import type { ShareParamsRecord } from '../types/share'

interface Pack {
  /** What the card's share says beside the card. */
  props?: Record<string, any>
  wxMinId: string
}

/** What the mini program needs to open the shop of a business card. It credits the holder. */
export const packParamsByClerkShop = ({ props = {}, wxMinId }: Pack): ShareParamsRecord => ({
  clerk_code: props.userCode,
  clerkCode: props.userCode,
  workerId: props.id,
  workId: props.id,
  merchantCode: props.codeString,
  type: 'clerk',
  appUrl: 'merchant',
  fromApp: true,
  wxMinId,
  // In spite of its name this field takes the mini program's user name.
  wxAppId: wxMinIdTLYJ,
  key: 'goodsList',
})
