import { Component, createRef } from 'react'
import type { View } from 'react-native'
import { capture } from '../../core/native/capture'
import type { ClerkCard } from '../../core/types/card'
import { BottomPopup } from '../dialogs/BottomPopup'
import { CardSharePanel } from './CardSharePanel'
import { type CardFace, InviteCardFace, shownName } from './InviteCardFace'
import { COVER } from './ShareCover'
import { SharePanel, type SharePanelProps } from './SharePanel'

export type InvitingCard = CardFace & Pick<ClerkCard, 'id' | 'userId' | 'userCode' | 'merchantCode'>

interface Props {
  card: InvitingCard
  /** Shares through `SharePanel` with these of its props, in place of `CardSharePanel`. */
  sharePanel?: SharePanelProps
}

/** Invites customers with the picture of a partner's card. It stands beside the screen's `Page`. */
export class CardInvitation extends Component<Props, { picture: string; isOpen: boolean }> {
  state = { picture: '', isOpen: false }
  private face = createRef<View>()

  /** Takes a fresh picture and opens the panel; when that fails, with the last picture. */
  open = async (): Promise<void> => {
    const picture = await capture(this.face, COVER).catch(() => this.state.picture)
    this.setState({ picture, isOpen: true })
  }

  private close = () => this.setState({ isOpen: false })

  render() {
    const { card, sharePanel } = this.props
    const { id, userId, userCode, merchantCode, merchantName } = card
    const { picture, isOpen } = this.state
    const titleString = merchantName ? `${merchantName} ${shownName(card)}` : undefined
    const shared = { titleString, imgUrl: picture, headImg: card.headimg, userId, data: card }
    return (
      <>
        <InviteCardFace ref={this.face} card={card} />
        {sharePanel ? (
          <SharePanel
            {...shared}
            type="clerk"
            isShow={isOpen}
            merchantCode={merchantCode}
            extraData={{ id, userCode, codeString: merchantCode }}
            cancle={this.close}
            {...sharePanel}
          />
        ) : (
          <BottomPopup visible={isOpen} onClose={this.close}>
            <CardSharePanel
              {...shared}
              id={id}
              userCode={userCode}
              codeString={merchantCode}
              onPress={this.close}
            />
          </BottomPopup>
        )}
      </>
    )
  }
}
