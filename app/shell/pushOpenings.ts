import { type EventName, emit } from '../core/events'
import { messageTarget } from '../core/routing/messageTargets'
import { openTarget, openViewAuto } from '../core/routing/open'
import { d } from '../core/state'
import { OPEN_EVENT_TYPES, type OrderPush } from '../core/types/pushes'

type Opening = (data: any) => void

/** A push may be opened while another screen is still opening, so the guard against double taps must not drop it. */
const openKind =
  (kind: string): Opening =>
  data =>
    openTarget(messageTarget(kind, data), 'navigateAuto')

/** Opens the order on the side of whoever looks. */
export const openOrder = (push?: OrderPush | null): void => {
  if (d.user) openKind(push?.role === 'store' ? 'order_merchant' : 'order_customer')(push)
}

const openNewCard: Opening = data => {
  const card = messageTarget('clerkApplyAgree', data)
  if (card) openTarget(card, 'navigateAuto')
  else emit('mainTabJumpTo')
}

/** A changed price asks a question first (`notices.ts`); an agent's admission only reloads the profile. */
const routed = OPEN_EVENT_TYPES.filter(type => type !== 'updateProductPrice' && type !== 'partnerAgree')

export const PUSH_OPENINGS: Partial<Record<EventName, Opening>> = {
  ...Object.fromEntries(routed.map(type => [`${type}Open`, openKind(type)])),
  orderNotificationOpen: openOrder,
  goodsManageNotificationOpen: openKind('merchantConfigValue'),
  clerkApplyAgreeOpen: openNewCard,
  clerkApplyDisagreeOpen: () => openViewAuto('MessageCenterList', { permission: 0 }),
}
