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

const isMainStore = (merchantType?: string) => merchantType === 'mainStore' || merchantType === 'branchStore'

/** The card's enterprise has the visit radar. */
const isChanmert = (card: Card) => Boolean(card.merchantFunRadar)

/** What the tile of a card offers. */
export const clerkListLogic = {
  /** The entries of the strip: to the chain's stores, and to the card's statistics. */
  stripOf: (card: Card) => ({
    isShowLeft: isMainStore(card.merchantType),
    isShowRight: isChanmert(card),
  }),
  getIsShowBottom: (card: Card): boolean =>
    (isMainStore(card.merchantType) || isChanmert(card)) && card.merchantType !== 'official',
  /** A valid card of a chain or a flagship has statistics, with the radar or without. */
  isAutoEntryStatice: ({ merchantType, status }: Card): boolean =>
    (isMainStore(merchantType) || merchantType === 'ultimate') && status === MERCHANT_STATUS_PSAA,
  showsTeam: ({ memberCount, role, merchantType }: Card): boolean =>
    memberCount != null && role !== SHARED_PARTNER && merchantType !== '365' && merchantType !== '365store',
  pointsParamsOf: (card: Card) => ({
    mainStoreCode: (card.merchantType === 'mainStore' ? card.merchantCode : card.mainMerchantCode) ?? '',
    styleId: card.styleId || 'card_control',
    routerKey: 'MainClerk',
    isClerkListRouteKey: true,
  }),
}
