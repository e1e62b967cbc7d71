import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import Contact from 'lucide-react-native/icons/contact'
import Share2 from 'lucide-react-native/icons/share-2'
import Star from 'lucide-react-native/icons/star'
import { useState } from 'react'
import { useAppState } from '../../../core/hooks/lifetime'
import type { ClerkCard } from '../../../core/types/card'
import { cardService } from '../cardApi'
import { mayShare } from '../cardDetailHelpers'
import { companyOf, hasEnterprise } from '../cardFacts'
import { haveContact } from '../contacts/contactMatching'
import { addContact } from '../contacts/saveContact'
import type { PlainCardParams } from '../params'
import { PlainCardPage } from './PlainCardPage'
import { usePlainCard } from './usePlainCard'

/** Another person's card, as it lies in the card holder. */
export default function MerchantCardHolderDetails(params: PlainCardParams) {
  const { Occasiondata, allowUnfollow, scan } = params
  /** The card of the owner's recruiter. */
  const [parentClerk, setParentClerk] = useState<ClerkCard | null>(null)

  const loadParent = async ({ merchantCode, parentUserId }: ClerkCard) => {
    if (!parentUserId) return
    const { success, data } = await cardService.merchantClerkGetClerkInfo(parentUserId, merchantCode)
    if (success) setParentClerk(data)
  }

  const checkFollow = (card: ClerkCard, collects: boolean) => {
    if (hasEnterprise(card)) page.checkFollow(collects, { inAnyState: true })
  }

  const plain = usePlainCard(params, {
    exchangeFailure: '名片交换失败',
    onOpened(card) {
      page.recordVisit({ ...card, userCode: Occasiondata ? '' : card.userCode })
      cardService.clerk_update_hot(card.id)
      checkFollow(card, true)
      phoneBook.read()
      loadParent(card)
      if (scan) page.openExchange()
    },
  })
  const { page, phoneBook, follow, isContact, saveContact, setNote } = plain

  const refresh = () => {
    plain.load()
    checkFollow(page.card, false)
    loadParent(page.card)
  }

  // The host asks for the permission when the card opens, and does not tell what the user has answered.
  useAppState('active', () => phoneBook.state.contacts.length || phoneBook.readAgain())

  /** Collects the card, and saves the person to the phone's contacts. */
  const collect = async () => {
    if (follow && !allowUnfollow) return
    if (!(await page.toggleFollow()) || !page.showsContacts) return
    const { card } = page
    await phoneBook.readAgain()
    const { contacts } = phoneBook.state
    if (haveContact(contacts, card)) return
    await addContact(contacts, { ...card, company: companyOf(card) })
    phoneBook.readAgain()
  }

  const share = () => {
    if (page.mayContact() && mayShare(page.card)) setNote({ id: null, content: '' })
  }

  return (
    <PlainCardPage
      title="名片详情"
      plain={plain}
      parentClerk={parentClerk}
      onRefresh={refresh}
      sceneRouteName="MerchantCardHolderDetails"
      actions={[
        !page.isOwn && {
          label: follow ? '已收藏' : '收藏',
          Icon: Star,
          isActive: follow,
          onPress: collect,
        },
        !page.isOwn && { label: '交换名片', Icon: ArrowLeftRight, onPress: page.openExchange },
        { label: isContact ? '已存通讯录' : '存入通讯录', Icon: Contact, onPress: saveContact },
        { label: '分享名片', Icon: Share2, onPress: share },
      ]}
    />
  )
}
