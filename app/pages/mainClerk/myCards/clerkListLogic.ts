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
  >
>

const isMainStore = (merchantType?: string) => merchantType === 'mainStore' || merchantType === 'branchStore'

/** What the tile of a card offers. */
export const clerkListLogic = {
  /** The entries of the strip: to the chain's stores, and to the card's statistics. */
  stripOf: (card: Card) => ({
    isShowLeft: isMainStore(card.merchantType),
    isShowRight: Boolean(card.merchantFunRadar),
  }),
  getIsShowBottom: (card: Card): boolean =>
    (isMainStore(card.merchantType) || Boolean(card.merchantFunRadar)) && card.merchantType !== 'official',
  showsTeam: ({ memberCount, role, merchantType }: Card): boolean =>
    memberCount != null && role !== SHARED_PARTNER && merchantType !== '365' && merchantType !== '365store',
  pointsParamsOf: (card: Card) => ({
    mainStoreCode: (card.merchantType === 'mainStore' ? card.merchantCode : card.mainMerchantCode) ?? '',
    styleId: card.styleId || 'card_control',
    routerKey: 'MainClerk',
    isClerkListRouteKey: true,
  }),
}
