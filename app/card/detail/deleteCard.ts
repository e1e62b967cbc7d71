import { deletionOf } from '../../core/cards/deletion'
import { toast } from '../../core/toast'
import { type ClerkCard, MANAGEMENT } from '../../core/types/card'
import { cardService } from './cardApi'
import { isOwnCard } from './cardDetailHelpers'
import { companyOf, hasEnterprise, TEMPORARY } from './cardFacts'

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

/** What the holder of a valid card loses together with it, as the beginning of the question before he deletes it. */
export const lossOf = (card: ClerkCard): string => {
  if (!hasEnterprise(card) || card.status !== 1) return ''
  return card.role === MANAGEMENT
    ? '删除后无法恢复。'
    : `删除后您将不再是${companyOf(card) || '该企业'}的合伙人，您的客户将全部解除绑定。`
}
