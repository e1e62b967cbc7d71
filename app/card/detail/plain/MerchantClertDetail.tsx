import Contact from 'lucide-react-native/icons/contact'
import Pencil from 'lucide-react-native/icons/pencil'
import QrCode from 'lucide-react-native/icons/qr-code'
import Share2 from 'lucide-react-native/icons/share-2'
import Trash2 from 'lucide-react-native/icons/trash-2'
import type { ClerkCard } from '../../../core/types/card'
import { cardService, MESSAGE_TITLE } from '../cardApi'
import { mayShare, passesExpiry, readKept } from '../cardDetailHelpers'
import { MessagePanel } from './MessagePanel'
import { PlainCardScreen } from './PlainCardScreen'

/** One of the user's own cards, opened from the lists that manage them. */
export default class MerchantClertDetail extends PlainCardScreen {
  protected title = '我的名片'

  protected opened(card: ClerkCard) {
    this.recordVisit(card, { browses: false })
    readKept('cover', card.id).then(switchStatus => this.setState({ switchStatus: switchStatus ?? 0 }))
  }

  private showCode = () =>
    passesExpiry(this.card, '该企业已过期，部分功能暂时无法使用！') &&
    this.openView('MerchantClerkQrcode', { data: this.card })

  private editClerk = () =>
    passesExpiry(this.card) && this.openView('SelectCardTemplate', { data: this.card })

  private shareNotePrepare = () =>
    passesExpiry(this.card) && mayShare(this.card) && this.setState({ panel: 'message' })

  private submitClerkShare = async (content: string) => {
    this.setState({ status: 'loading', panel: null })
    const { success, data } = await cardService.clerk_share_mine_add({ content, title: MESSAGE_TITLE })
    this.setState({ status: 'content', note: { id: success ? data : null, content } })
  }

  protected get actions() {
    return [
      { label: '二维码', Icon: QrCode, onPress: this.showCode },
      this.isMind && { label: '编辑', Icon: Pencil, onPress: this.editClerk },
      { label: '留言分享', Icon: Share2, onPress: this.shareNotePrepare },
      { label: this.isContact ? '已存通讯录' : '存入通讯录', Icon: Contact, onPress: this.btnDeposit },
      this.isMind && { label: '删除', Icon: Trash2, onPress: this.askDelete },
    ]
  }

  protected renderMessagePanel() {
    return (
      this.state.panel === 'message' && (
        <MessagePanel clerkId={this.card.id} onShare={this.submitClerkShare} onClose={this.closePanel} />
      )
    )
  }
}
