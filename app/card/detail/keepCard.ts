import { pagedCache } from '../../core/pagedCache'
import { storage } from '../../core/storage'
import type { ClerkCard } from '../../core/types/card'
import { cardService } from './cardApi'
import { isOwnCard, readKept } from './cardDetailHelpers'

/** Keeps a card on the phone, which shows it at the next opening until the platform has answered. */
export const keepCard = (card: ClerkCard): void => void pagedCache.set('名片详情', card, card.id)

/**
 * Keeps the id of the text that a card was saved with, "" for none: the platform does not answer the text of a video
 * or poster card. It outlives a logout.
 */
export const keepBlessing = (cardId: string, blessingid?: string | null): void => {
  if (typeof blessingid === 'string') storage.setItem(`clerkBless${cardId}`, JSON.stringify(blessingid))
}

/** The text with this id, else the one that the card was saved with; "" when there is none, or for anybody else. */
export const loadBlessing = async (card: ClerkCard | null, blessingid?: string | null): Promise<string> => {
  if (!card || !isOwnCard(card)) return ''
  const id = blessingid ?? (await readKept('clerkBless', card.id))
  const answer = id ? await cardService.userShareGet(String(id)) : null
  return (answer?.success && answer.data?.content) || ''
}
