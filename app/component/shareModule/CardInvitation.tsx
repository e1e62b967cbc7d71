import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import type { Capturable } from '../../core/native/types'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { pictureOf } from '../../core/share/pictureOf'
import type { ClerkCard } from '../../core/types/card'
import { BottomPopup } from '../dialogs/BottomPopup'
import { CardSharePanel } from './CardSharePanel'
import { type CardFace, InviteCardFace, shownName } from './InviteCardFace'
import { COVER } from './ShareCover'
import { SharePanel, type SharePanelProps } from './SharePanel'

export type InvitingCard = CardFace & Pick<ClerkCard, 'id' | 'userId' | 'userCode' | 'merchantCode'>

export interface CardInvitationHandle {
  /** Captures the card and opens the share panel. When the capture fails, the last picture is shared. */
  handleShareClerk(): Promise<void>
}

interface Props {
  ref?: Ref<CardInvitationHandle>
  card: InvitingCard
  /** Props for a `SharePanel`, which then takes the place of `CardSharePanel`. */
  sharePanel?: SharePanelProps
}

/** Invites customers with the picture of a partner's card. It stands beside the screen's `Page`. */
export function CardInvitation({ ref, card, sharePanel }: Props) {
  const face = useRef<Capturable>(null)
  const [picture, setPicture] = useState('')
  const [isOpen, setOpen] = useState(false)
  useImperativeHandle(ref, () => ({
    async handleShareClerk() {
      const isWanted = startOpening(face)
      const fresh = await withSign(pictureOf(face, COVER), isWanted).catch(() => '')
      if (fresh) setPicture(fresh)
      if (isWanted()) setOpen(true)
    },
  }))

  const close = () => setOpen(false)
  const { id, userId, userCode, merchantCode, merchantName } = card
  const titleString = merchantName ? `${merchantName} ${shownName(card)}` : undefined
  const shared = { titleString, imgUrl: picture, headImg: card.headimg, userId, data: card }
  return (
    <>
      <InviteCardFace ref={face} card={card} />
      {sharePanel ? (
        <SharePanel
          {...shared}
          type="clerk"
          isShow={isOpen}
          merchantCode={merchantCode}
          extraData={{ id, userCode, codeString: merchantCode }}
          onClose={close}
          {...sharePanel}
        />
      ) : (
        <BottomPopup visible={isOpen} onClose={close}>
          <CardSharePanel {...shared} id={id} userCode={userCode} codeString={merchantCode} onPress={close} />
        </BottomPopup>
      )}
    </>
  )
}
