import { Customer_NAME } from '../../core/appConstants'
import { merchantCalls } from '../../core/calls/merchants'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import type { ImSession } from '../../core/types/im'
import type { ScreenProps } from '../../shell/BaseScreen'
import { ChatScreen } from './ChatScreen'
import { Conversation } from './Conversation'
import type { Sender } from './chatContext'
import type { SingleChatParams } from './params'
import { SingleChatTitleActions } from './SingleChatTitleActions'

const { merchantInfo } = service(merchantCalls)

/** The chat with one person, or with the customer service. */
export default class IMSingleChatPage extends ChatScreen<SingleChatParams, object> {
  constructor(props: ScreenProps<SingleChatParams>) {
    const { data, messageHistory } = props.route?.params ?? {}
    super(props, new Conversation(String(data?.userId ?? ''), 0, messageHistory), {})
  }

  protected get sessionInfo(): ImSession {
    return { ...this.params.data, userId: this.conversation.id }
  }

  private get peerName() {
    const { data, kfName } = this.params
    return kfName ? Customer_NAME : data?.merchantName || data?.nickname || ''
  }

  protected senderOf(userId: string): Sender {
    const isOwn = userId === d.user?.id
    const avatar = isOwn ? d.user?.headimg : this.params.data?.headimg
    return { name: isOwn ? '我' : this.peerName, avatar, onPress: () => this.showAvatar(avatar) }
  }

  protected opened() {
    if (this.params.learnData) this.sendRecord('learn', this.params.learnData)
    if (d.user?.merchantCode)
      merchantInfo(d.user.merchantCode, (_status, _code, _message, own) =>
        save('selfMerchantName', own?.name ?? ''),
      )
  }

  renderContentView() {
    const { titleName, kfName, data } = this.params
    return this.renderChat({
      title: titleName || this.peerName,
      right: <SingleChatTitleActions sessionInfo={this.sessionInfo} kfName={kfName} />,
      merchantCode: data?.merchantCode,
    })
  }
}
