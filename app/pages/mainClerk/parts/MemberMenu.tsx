import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { navClerkDetail } from './addressBookUtils'

interface Props {
  /** The menu is open while there is one. */
  card: ClerkCard | null
  onOpenCard?: (card: ClerkCard) => void
  onClose: () => void
}

/** What can be done with a member's card. */
export function MemberMenu({ card, onOpenCard = navClerkDetail, onClose }: Props) {
  const choose = (index: number) => {
    onClose()
    if (card && index === 0) onOpenCard(card)
    if (card && index === 1) openView('MerchantClerkQrcode', { data: card })
  }
  return (
    <BottomPopup visible={card !== null} onClose={onClose}>
      <ActionSheet mText={['查看名片', '名片二维码']} timeOut={300} callback={choose} />
    </BottomPopup>
  )
}
