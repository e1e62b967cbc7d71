import { type EventName, emit } from '../core/events'
import { messageTarget } from '../core/routing/messageTargets'
import { openTarget, openViewAuto } from '../core/routing/open'
import { d } from '../core/state'
import type { RouteTarget } from '../core/types/navigation'
import { OPEN_EVENT_TYPES, type OrderPush } from '../core/types/pushes'

type Opening = (data: any) => void

/** Milliseconds in which a lost session is found after a tap on a notification. */
const FRESH = 15_000

let last: { userId?: string; target: RouteTarget; time: number } | undefined

/** What the user has just tapped a notification for. */
export const justOpened = () => (last && Date.now() - last.time < FRESH ? last : undefined)

/** A push may be opened while another screen is still opening, so the guard against double taps must not drop it. */
const openKind =
  (kind: string): Opening =>
  data => {
    const target = messageTarget(kind, data)
    last = target ? { userId: d.user?.id, target, time: Date.now() } : undefined
    openTarget(target, 'navigateAuto')
  }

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
