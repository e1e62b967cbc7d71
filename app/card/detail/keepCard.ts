import { pagedCache } from '../../core/pagedCache'
import type { ClerkCard } from '../../core/types/card'

/** Keeps a card on the phone, which shows it at the next opening until the platform has answered. */
export const keepCard = (card: ClerkCard): void => void pagedCache.set('名片详情', card, card.id)
