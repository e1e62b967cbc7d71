import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import Contact from 'lucide-react-native/icons/contact'
import Share2 from 'lucide-react-native/icons/share-2'
import Star from 'lucide-react-native/icons/star'
import type { ClerkCard } from '../../../core/types/card'
import { cardService } from '../cardApi'
import { hasEnterprise } from '../cardFacts'
import { addContact } from '../contacts/saveContact'
import { PlainCardScreen } from './PlainCardScreen'

const WHOLE_STAFF = 1000

/** Another person's card, as it lies in the card holder. */
export default class MerchantCardHolderDetails extends PlainCardScreen {
  protected title = '名片详情'
  protected exchangeFailure = '名片交换失败'

  protected opened(card: ClerkCard) {
    this.recordVisit({ ...card, userCode: this.params.Occasiondata ? '' : card.userCode })
    cardService.clerk_update_hot(card.id)
    if (hasEnterprise(card)) this.checkFollow(true, { inAnyState: true })
    this.readContacts()
    this.getParentClerk(card)
    if (this.params.scan) this.openExchange()
  }

  private async getParentClerk({ merchantCode, parentUserId }: ClerkCard) {
    const answer = parentUserId ? await cardService.im_clerk_list(0, WHOLE_STAFF, '', merchantCode) : null
    if (answer?.success)
      this.setState({ parentClerk: answer.data.find(card => card.userId === parentUserId) ?? null })
  }

  /** Collecting by hand also files the person in the phone's contacts. */
  private collect = async () => {
    if (this.state.follow && !this.params.allowUnfollow) return
    if (!(await this.btnCollection()) || this.isContact || !this.isShowWxPhone) return
    await addContact(this.state.allContact, this.person)
    this.readContacts()
  }

  protected get actions() {
    const { follow } = this.state
    return [
      !this.isMind && {
        label: follow ? '已收藏' : '收藏',
        Icon: Star,
        isActive: follow,
        onPress: this.collect,
      },
      !this.isMind && { label: '交换名片', Icon: ArrowLeftRight, onPress: this.openExchange },
      { label: this.isContact ? '已存通讯录' : '存入通讯录', Icon: Contact, onPress: this.btnDeposit },
      { label: '分享名片', Icon: Share2, onPress: this.share },
    ]
  }
}
