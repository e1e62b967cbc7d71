import type { ScreenProps } from '../../shell/BaseScreen'
import { Conversation } from './Conversation'
import IMSingleChatPage from './IMSingleChatPage'
import { LargeMessageList } from './LargeMessageList'
import type { SingleChatParams } from './params'

/** The single chat in a list that measures nothing. It takes no history from its opener, and loads no older pages. */
export default class IMSingleChatLargePage extends IMSingleChatPage {
  protected MessageList = LargeMessageList
  protected reportsOpening = false

  constructor(props: ScreenProps<SingleChatParams>) {
    super(props)
    this.conversation = new Conversation(this.conversation.id, 0)
  }
}
