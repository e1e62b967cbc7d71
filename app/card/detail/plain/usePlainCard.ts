import { useRef, useState } from 'react'
import type { CardVisitor } from '../../../core/calls/cardHolder'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import type { ClerkCard } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import { OWN_CARD_CHANGES, useCardPage } from '../CardPage'
import { cardService } from '../cardApi'
import { companyOf, hasEnterprise } from '../cardFacts'
import { haveContact } from '../contacts/contactMatching'
import { PhoneBook } from '../contacts/PhoneBook'
import { AddMail, RATIONALE } from '../contacts/saveContact'
import type { PlainCardParams } from '../params'

/** What is being shared: the card, with a message or without. */
interface Note {
  id: string | null
  content: string
}

interface Options {
  /** Runs once, when the fresh card has arrived. */
  onOpened?: (card: ClerkCard) => void
  exchangeFailure?: string
}

/** A card without a style of its own, with its visitors, its enterprise and the phone's contacts. */
export function usePlainCard(params: PlainCardParams, { onOpened, exchangeFailure }: Options = {}) {
  const { Occasiondata, data, clerkId } = params
  const given: Partial<ClerkCard> | undefined = Occasiondata?.clerk ?? data?.clerk ?? data
  const [state, page] = useCardPage(params, {
    // A browsing row has an `id` of its own, so `clerkId` comes first.
    cardId: given?.clerkId ?? given?.id ?? clerkId ?? '',
    follow: Boolean(Occasiondata?.follow ?? data?.follow),
    exchangeFailure,
  })
  const { latest } = useScreen()
  const [{ contacts }, phoneBook] = useModel(() => new PhoneBook())
  const [records, setRecords] = useState<CardVisitor[]>([])
  const [merchantData, setMerchantData] = useState<Enterprise>()
  const [note, setNote] = useState<Note | null>(null)
  const hasOpened = useRef(false)

  const loadEnterprise = async ({ merchantCode }: ClerkCard) => {
    const answer = await latest(cardService.merchantInfo(merchantCode), 'enterprise')
    if (answer?.success) setMerchantData(answer.data)
  }

  const load = async (isEdited?: boolean) => {
    const card = await page.load(isEdited)
    if (!card) return
    if (!hasOpened.current) onOpened?.(card)
    hasOpened.current = true
    if (hasEnterprise(card)) loadEnterprise(card)
    const visitors = await cardService.clerk_brow_records(card.id)
    if (visitors.success) setRecords(visitors.data)
  }
  useMount(() => load())
  useListen('MerchantClerkEdit', () => load(true))
  useListen(OWN_CARD_CHANGES, () => page.isOwn && load())

  /** Opens the phone's form for a new contact. */
  const saveContact = async () => {
    if (!page.mayContact()) return
    await AddMail({ ...page.card, company: companyOf(page.card) }, RATIONALE)
    if (page.isOwn || phoneBook.state.contacts.length) phoneBook.readAgain()
  }

  const isContact = state.card !== null && haveContact(contacts, state.card)
  return { ...state, page, phoneBook, isContact, saveContact, records, merchantData, note, setNote, load }
}

export type PlainCard = ReturnType<typeof usePlainCard>
