import { pagedCache } from '../../../core/pagedCache'
import { open } from '../../../core/routing/open'
import { touchRouterWechat } from '../../../core/routing/wechatRoute'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'

/** Opens a card in the screen of its style. */
export const openCard = (card: Pick<ClerkCard, 'merchantCode'>, more?: object): void =>
  void touchRouterWechat(card.merchantCode, 'clerk', { ...card, ...more })

/** Opens one of the user's own cards in its plain screen. */
export const openOwnDetail = (data: ClerkCard): void => {
  if (data.userId === d.user?.id) open('MerchantClertDetail', { data, isMine: true })
}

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
export const cachedCardScreen = (id: string): Promise<object> =>
  Promise.all(
    Object.entries(CACHED).map(async ([name, key]) => [
      name,
      await pagedCache.get({ key, callBackType: 'obj', id }),
    ]),
  ).then(Object.fromEntries, () => ({}))
