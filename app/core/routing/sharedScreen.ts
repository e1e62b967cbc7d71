import type { RouteTarget } from '../types/navigation'

/** What a shared link, a code or a push names. */
interface Ids {
  id: string
  /** The enterprise of a card. */
  merchantCode?: string
  /** Who invited a promoter. */
  fromId?: string
  /** Whom a sale of the goods credits. */
  clerk_code?: string
  /** Who shared it: the enterprise learns that he brought the visitor. */
  userCode?: string
}

const screens: Record<string, (ids: Ids) => RouteTarget> = {
  merchant: ({ id: code, userCode }) => ['GuideRealEstate', { code, userCode }],
  event: ({ id: eventCode, clerk_code, userCode }) => [
    'MerchantProduct',
    { eventCode, clerk_code, userCode },
  ],
  source: ({ id: productCode, userCode }) => ['GroupGoodsDetail', { productCode, userCode }],
  clerk: ({ id, merchantCode }) => {
    const card = merchantCode ? { merchantCode, clerkId: id } : { id }
    return ['WorkCard', { ...card, scan: true, isMind: false }]
  },
  news: ({ id: newsId, userCode }) => ['MerchantNewsDetail', { newsId, userCode }],
  occasion: ({ id }) => ['MerchantClerkOccasionJoin', { id }],
  promoter: ({ id: code, fromId }) => ['MinePromoterApply', { code, fromId, scan: true }],
}

export const isToken = (id: unknown): id is string | number => /^[\w-]{1,64}$/.test(String(id ?? ''))

/**
 * The screen that shows a shared thing, with its parameters. Links and codes come from outside: only this
 * table decides what opens, and only plain tokens count as ids.
 */
export const sharedScreen = (type: string, ids: { [Key in keyof Ids]?: unknown }): RouteTarget | null => {
  if (!Object.hasOwn(screens, type) || !isToken(ids.id)) return null
  const token = (id: unknown) => (isToken(id) ? String(id) : undefined)
  return screens[type]({
    id: String(ids.id),
    merchantCode: token(ids.merchantCode),
    fromId: token(ids.fromId),
    clerk_code: token(ids.clerk_code),
    userCode: token(ids.userCode),
  })
}
