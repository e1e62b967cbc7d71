import { MERCHANT_STATUS_PSAA } from '../../../core/merchantTypes'
import { pagedCache } from '../../../core/pagedCache'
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
export const isMainStore = ({ merchantType }: Card): boolean =>
  merchantType === 'mainStore' || merchantType === 'branchStore'

/** The card's enterprise has the visit radar. */
export const hasRadar = (card: Card): boolean => Boolean(card.merchantFunRadar)

/** The tile of the card has a strip at its end, and is higher. */
export const getIsShowBottom = (card: Card): boolean =>
  (isMainStore(card) || hasRadar(card)) && card.merchantType !== 'official'

/**
 * A valid card of a chain or a flagship has statistics, and an icon that leads to them. With the radar the strip
 * leads there.
 */
export const hasStatisticsIcon = (card: Card): boolean =>
  (isMainStore(card) || card.merchantType === 'ultimate') &&
  card.status === MERCHANT_STATUS_PSAA &&
  !hasRadar(card)

export const showsTeam = ({ memberCount, role, merchantType }: Card): boolean =>
  memberCount != null && role !== SHARED_PARTNER && merchantType !== '365' && merchantType !== '365store'

/** The parameters of the map with the stores of the card's chain. */
export const pointsParamsOf = (card: Card) => ({
  mainStoreCode: (card.merchantType === 'mainStore' ? card.merchantCode : card.mainMerchantCode) ?? '',
  styleId: card.styleId || 'card_control',
})

const CACHED = {
  clerkDetailData: '名片详情',
  merchantInfoByClerk: '名片对应的企业',
  numColumnsObj: '列表列数',
  menusSortObj: '列表的排序',
  menusNameObj: '名片菜单名称',
  headerHeightObj: '名片头部高度',
  stickContentShrinkHeightObj: '名片动态列表头部高度',
} as const

/** What the card's screen cached at the last visit; an empty record when any of it is missing. */
export const navRouterClerkDetail = (id: string): Promise<object> =>
  Promise.all(
    Object.entries(CACHED).map(async ([name, key]) => [
      name,
      await pagedCache.get({ key, callBackType: 'obj', id }),
    ]),
  ).then(Object.fromEntries, () => ({}))
