import { pagedCache } from '../../core/pagedCache'
import { d } from '../../core/state'
import { storage } from '../../core/storage'
import type { ClerkCard } from '../../core/types/card'
import { cardService } from './cardApi'
import { readKept } from './cardDetailHelpers'

/** Keeps a card on the phone, which shows it at the next opening until the platform has answered. */
export const keepCard = (card: ClerkCard): void => void pagedCache.set('名片详情', card, card.id)

/**
 * Keeps the id of the text that a card was saved with: the platform does not answer the text of a video card. It
 * outlives a logout, so the key also names the owner, and nobody else gets his words.
 */
export const keepBlessing = ({ id, userId }: ClerkCard, blessingid?: string | null): void => {
  if (blessingid) storage.setItem(`clerkBless${id}/${userId}`, JSON.stringify(blessingid))
}

/** The text with this id, else the one that the user has saved his card with; "" when there is none. */
export const loadBlessing = async (cardId: string, blessingid?: string | null): Promise<string> => {
  const id = blessingid ?? (await readKept('clerkBless', `${cardId}/${d.user?.id}`))
  const answer = id ? await cardService.userShareGet(String(id)) : null
  return (answer?.success && answer.data?.content) || ''
}
