import { open } from '../core/routing/open'
import { d } from '../core/state'
import type { SharedPage } from '../core/types/navigation'

/** Shared links come from outside: only this table decides what opens. */
const PAGES: Record<string, (id: string) => [route: string, options: object]> = {
  merchant: code => ['GuideRealEstate', { code }],
  event: eventCode => ['MerchantProduct', { eventCode }],
  clerk: id => ['WorkCard', { id, scan: true, isMind: false }],
  news: newsId => ['MerchantNewsDetail', { newsId }],
  occasion: id => ['MerchantClerkOccasionJoin', { id }],
  promoter: code => ['MinePromoterApply', { code, scan: true }],
}

const isToken = (id: unknown): id is string | number => /^[\w-]{1,64}$/.test(String(id ?? ''))

/** Opens the page of a shared link; an unknown kind opens nothing. */
export const openSharedPage = (page?: SharedPage | null): void => {
  const { type = '', id, inviteCode } = page ?? {}
  if (isToken(inviteCode)) d.inviteCode = inviteCode
  if (!Object.hasOwn(PAGES, type) || !isToken(id)) return
  open(...PAGES[type](String(id)))
}
