import { w1 } from '../../component/screenScale'
import { merchantBranchApi } from '../../core/branches'
import { clerkStatus } from '../../core/cards/clerkStatus'
import { emit } from '../../core/events'
import { radarCollect } from '../../core/radar'
import { jumpWechatIndicate } from '../../core/routing/wechatRoute'
import { d } from '../../core/state'
import { storage } from '../../core/storage'
import { toast } from '../../core/toast'
import type { ClerkCard } from '../../core/types/card'
import { jsonParse } from '../../core/utils/json'
import { cardApi } from './cardApi'
import { EXPIRED, isShowBottomMenue } from './cardFacts'
import { itemHeight } from './goods/commissions'

export const GOODS_PER_PAGE = 20
export const OWN_ORDER = { sortType: 'customize', sortOrder: 'asc' } as const
export const DEFAULT_MENU_NAMES = { productName: '商品列表', newsName: '企业动态' }

export const isOwnCard = (card?: { userId?: string } | null): boolean =>
  Boolean(d.user) && d.user?.id === card?.userId

export const isOwnEnterprise = (card?: { merchantCode?: string } | null): boolean =>
  Boolean(d.user?.merchantCode) && d.user?.merchantCode === card?.merchantCode

export const isRecruiterOf = (card: ClerkCard): boolean => Boolean(d.user) && d.user?.id === card.parentUserId

/** What an enterprise calls the lists of its goods and posts. Rejects after a failure. */
export const getMenusName = async (merchantCode: string): Promise<typeof DEFAULT_MENU_NAMES> => {
  const [goods, news] = await Promise.all([
    cardApi.getMerchantName({ merchantCode }),
    cardApi.getMerchantName({ merchantCode, type: 'clerkNewsName', code: 'clerk.news.name' }),
  ])
  return {
    productName: goods?.value || DEFAULT_MENU_NAMES.productName,
    newsName: news?.value || DEFAULT_MENU_NAMES.newsName,
  }
}

/** "0" puts the goods first, in two columns; "1" puts the news first. */
export const getMenusSort = (merchantCode: string): Promise<string | undefined> =>
  merchantBranchApi
    .listMerchantListConfig({ merchantCode, type: 'merchantIndexCard', code: 'merchant.index.card' })
    .then(
      list => list[0]?.value,
      () => '0',
    )

export const getParamsCopartner = (card: ClerkCard) => {
  const { phone, role, tagCode, tagName, userId, clerkId } = card
  return {
    bg: card.merchantBgUrls,
    clerkName: card.name,
    companyCode: card.merchantCode,
    companyName: card.merchantName,
    headimg: card.merchantHeadimg,
    phone,
    role,
    tagCode,
    tagName,
    userCode: d.user?.code ?? '',
    userId,
    clerkId,
  }
}

/** A shared partner shows the team of his recruiter. Rejects after a failure. */
export const getCountOfParentUser = ({
  userId,
  merchantCode,
  role,
  parentUserId,
}: ClerkCard): Promise<number> =>
  cardApi.getCountByParentUser({ merchantCode, userId: (role === 0 && parentUserId) || userId })

/** One page of the card's goods. Undefined after a failure, and for a card that shows none. */
export const getGoods = async (
  card: ClerkCard,
  categoryCode: string | number | null,
  storeCode: string,
  pageIndex: number,
) => {
  if (!isShowBottomMenue(card.merchantCode, card.status)) return
  const page = await cardApi
    .listInrewardPage({ storeCode, pageIndex, pageLimit: GOODS_PER_PAGE, ...OWN_ORDER, categoryCode })
    .catch(() => null)
  const showsBonus = isOwnCard(card) || isRecruiterOf(card)
  return page?.list.map((goods, place) => ({
    ...goods,
    height: itemHeight(goods, card.role, showsBonus) + (pageIndex <= 1 && place < 2 ? w1(16) : 0),
  }))
}

interface Visit {
  merchantCode?: string
  clerkId?: string
  radarScene?: string
  userCode?: string
  startTimestamp?: number
}

export const initRadarcollect = ({
  merchantCode,
  clerkId,
  radarScene,
  userCode = '',
  startTimestamp,
}: Visit): void => {
  if (!merchantCode || !clerkId || !startTimestamp || !d.user) return
  const record = {
    merchantCode,
    userId: d.user.id,
    clerkId,
    visitor: `app${Date.now()}abc`,
    scene: (radarScene || 'APP') + merchantCode,
    sceneDT: '0',
    progress: 100,
    pageDescribe: '名片详情',
    higherLevelCode: userCode,
  }
  radarCollect.getOfCurrentRadar('clerk', record, startTimestamp)
}

/**
 * Whether the enterprise's paid period still runs. If not, its owner is asked to renew, and others get a
 * toast.
 */
export const passesExpiry = (card: ClerkCard, message = '企业已过期，部分功能暂时无法使用！'): boolean => {
  if (Number(card.merchantStatus) !== EXPIRED) return true
  if (isOwnEnterprise(card)) emit('showPastDuePay')
  else toast(message)
  return false
}

const isUsable = (card: ClerkCard | null, ending: string) => {
  const { accept, discript } = clerkStatus(card)
  if (!accept) toast(`${(card && discript) || '名片状态失效'}，${ending}`)
  return accept
}

/** Whether partners may be invited from the card. If not, a toast says why. */
export const btnInvateSales = (card: ClerkCard): boolean =>
  passesExpiry(card) && isUsable(card, '不能分享邀请')

/** Whether the card may be shared. If not, a toast says why. */
export const mayShare = (card: ClerkCard | null): boolean => isUsable(card, '暂不能分享')

/** The card's page in its enterprise's own mini program, where one is known. */
export const miniProgramOf = (card?: ClerkCard | null) => {
  const page = d.wechatRouteStorage?.[`${card?.merchantCode}businessCardDetail${card?.id}`]
  return page?.userName ? page : null
}

export const jumpToMiniProgram = (card?: ClerkCard | null): Promise<void> =>
  jumpWechatIndicate(miniProgramOf(card))

/** Reads a JSON value that the phone stores for a card; null when there is none. */
export const readKept = (kind: 'clerkBless' | 'cover', cardId: string): Promise<any> =>
  storage.get(kind + cardId).then(jsonParse)
