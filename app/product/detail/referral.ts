import type { GoodsEvent } from '../../core/types/goods'
import type { RedEnvelopeMessage } from '../../core/types/im'

/** Who and what led the buyer to the goods. */
export interface Referral {
  /** User code of the card holder who is credited. */
  clerk_code?: string
  /** User code of whoever shared the goods. */
  userCode?: string
  scene: string
  sceneDT: string
}

/** How a product page can be opened. */
export interface ProductOpening {
  eventCode?: string
  typeCode?: string
  /** The goods, or a lighter record of them; `userCode` is that of whoever shared them. */
  data?: Partial<GoodsEvent> & { code?: string; userCode?: string; messageData?: RedEnvelopeMessage }
  /** The card holder who is credited, under either name. */
  clerk_node?: string
  clerk_code?: string
  /** User code of whoever shared the goods, if there is no `data`. */
  userCode?: string
  scene?: string
  sceneDT?: string
  /** Id and enterprise of the business card from which the page was opened. */
  clerkId?: string
  merchantCode?: string
  parentUserId?: string
  isMineClerk?: boolean
  /** The window of the live room over which the page stands. */
  liveWH?: { winWidth: number; winHeight: number }
  /** Opens the choice for the cart at once. */
  addShoppingCarAuto?: boolean
  onClosed?: () => void
  /** A screen that closes together with the page. */
  go_back_key?: string
}

export const referralOf = (opening: ProductOpening): Referral => {
  const { clerk_node, clerk_code, clerkId, merchantCode, scene = '', sceneDT = '0' } = opening
  const isFromCard = clerkId && merchantCode
  return {
    clerk_code: clerk_node ?? clerk_code,
    userCode: opening.userCode || opening.data?.userCode,
    scene: isFromCard ? 'clerk' : scene,
    sceneDT: isFromCard ? clerkId : sceneDT,
  }
}
