import { MERCHANT_STATUS_PSAA } from '../../../core/merchantTypes'
import type { ClerkCard } from '../../../core/types/card'
import { SHARED_PARTNER } from '../../../core/types/card'

type Card = Partial<
  Pick<
    ClerkCard,
    | 'merchantType'
    | 'merchantFunRadar'
    | 'merchantCode'
    | 'mainMerchantCode'
    | 'styleId'
    | 'memberCount'
    | 'role'
    | 'status'
  >
>

/** The card's enterprise is a chain or a store of one. */
export const isOfChain = ({ merchantType }: Card): boolean =>
  merchantType === 'mainStore' || merchantType === 'branchStore'

/** The card's enterprise has the visit radar. */
export const hasRadar = (card: Card): boolean => Boolean(card.merchantFunRadar)

/** The tile of the card has a strip at its end, and is higher. */
export const hasStrip = (card: Card): boolean =>
  (isOfChain(card) || hasRadar(card)) && card.merchantType !== 'official'

/**
 * A valid card of a chain or a flagship has statistics, and an icon that leads to them. With the radar the strip
 * leads there.
 */
export const hasStatisticsIcon = (card: Card): boolean =>
  (isOfChain(card) || card.merchantType === 'ultimate') &&
  card.status === MERCHANT_STATUS_PSAA &&
  !hasRadar(card)

export const showsTeam = ({ memberCount, role, merchantType }: Card): boolean =>
  memberCount != null && role !== SHARED_PARTNER && merchantType !== '365' && merchantType !== '365store'

/** The parameters of the map with the stores of the card's chain. */
export const pointsParamsOf = (card: Card) => ({
  mainStoreCode: (card.merchantType === 'mainStore' ? card.merchantCode : card.mainMerchantCode) ?? '',
  styleId: card.styleId || 'card_control',
})
