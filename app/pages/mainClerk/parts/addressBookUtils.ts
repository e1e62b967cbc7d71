import { openView } from '../../../core/routing/open'
import { touchRouterWechat } from '../../../core/routing/wechatRoute'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'

/** Opens a card in the screen of its style. */
export const navClerkDetail = (card: Pick<ClerkCard, 'merchantCode'>, more?: object): void =>
  void touchRouterWechat(card.merchantCode, 'clerk', { ...card, ...more })

/** Opens one of the user's own cards in its plain screen. */
export const openOwnDetail = (data: ClerkCard): void => {
  if (data.userId === d.user?.id) openView('MerchantClertDetail', { data, isMine: true })
}
