import type { PosterOrder } from '../../core/types/poster'

/** What the user has chosen for a poster. */
export interface PosterChoice {
  templateCode?: string
  merchantCode?: string
  /** The signed-in user. */
  userId?: string
  /** A business card, and what of it is printed. */
  clerkId?: string
  showName?: boolean
  showPhone?: boolean
  onlyGoods?: boolean
  /** User code of the sharer. */
  higherLevelCode?: string
  /** Codes of goods, joined by commas. */
  eventCodes?: string
}

/** The order for the platform; null while something is missing. What is switched off is not mentioned. */
export const posterOrder = (choice: PosterChoice): PosterOrder | null => {
  const { templateCode, merchantCode, userId, clerkId, higherLevelCode, eventCodes } = choice
  if (!templateCode || !merchantCode || !userId) return null
  return {
    templateCode,
    merchantCode,
    ...(clerkId && {
      clerkId,
      ...(choice.showName && { showName: true }),
      ...(choice.showPhone && { showPhone: true }),
      ...(choice.onlyGoods && { onlyGoods: 'true' }),
    }),
    ...(higherLevelCode && { higherLevelCode }),
    ...(eventCodes && { eventCodes }),
  }
}
