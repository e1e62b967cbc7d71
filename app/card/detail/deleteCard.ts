import { deletionOf } from '../../core/cards/deletion'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import { cardService } from './cardApi'
import { isOwnCard } from './cardDetailHelpers'
import { TEMPORARY } from './cardFacts'

/** Deletes a card, a paper card only for its owner. Says how it went, and answers whether the card is gone. */
export const deleteCard = async (card: ClerkCard): Promise<boolean> => {
  const { id, userId, merchantCode } = card
  const isPaper = merchantCode === TEMPORARY
  if (isPaper && !isOwnCard(card)) return false
  const request = isPaper
    ? cardService.clerk_temporary_delete({ id, userId, merchantCode })
    : cardService.clerk_apply_merchant_del(id, merchantCode)
  const { success, message } = await deletionOf(id, request)
  toast(success ? '删除成功' : message)
  return success
}
