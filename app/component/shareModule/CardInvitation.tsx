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
export class CardInvitation extends Component<Props, { clerkImgUrl: string; shareCustomerShow: boolean }> {
  state = { clerkImgUrl: '', shareCustomerShow: false }
  private face = createRef<View>()

  /** Takes a fresh picture and opens the panel; when that fails, with the last picture. */
  handleShareClerk = async (): Promise<void> => {
    const clerkImgUrl = await capture(this.face, COVER).catch(() => this.state.clerkImgUrl)
    this.setState({ clerkImgUrl, shareCustomerShow: true })
  }

  private close = () => this.setState({ shareCustomerShow: false })

  render() {
    const { card, sharePanel } = this.props
    const { id, userId, userCode, merchantCode, merchantName } = card
    const { clerkImgUrl, shareCustomerShow } = this.state
    const titleString = merchantName ? `${merchantName} ${shownName(card)}` : undefined
    const shared = { titleString, imgUrl: clerkImgUrl, headImg: card.headimg, userId, data: card }
    return (
      <>
        <InviteCardFace ref={this.face} card={card} />
        {sharePanel ? (
          <SharePanel
            {...shared}
            type="clerk"
            isShow={shareCustomerShow}
            merchantCode={merchantCode}
            extraData={{ id, userCode, codeString: merchantCode }}
            cancle={this.close}
            {...sharePanel}
          />
        ) : (
          <BottomPopup visible={shareCustomerShow} onClose={this.close}>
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
