import { minCode_home, minCode_promoter, minCode_sceneJoin } from '../../core/appConstants'
import { DOWNLOAD, SHARE_PAGES } from '../../core/config'
import { miniProgramUrls } from '../../core/share/miniProgramUrls'

export type LinkKind =
  'merchant' | 'occasion' | 'clerk' | 'promoter' | 'event' | 'source' | 'news' | 'live' | 'waitVerification'

const { MARCHANTURLS } = miniProgramUrls

/** The pages to which the client's own codes and shares lead. */
const pages: [kind: LinkKind, address?: string][] = [
  ['merchant', minCode_home],
  ['merchant', MARCHANTURLS.merchant],
  ['merchant', MARCHANTURLS.estate],
  ['event', MARCHANTURLS.shopProduct],
  ['source', MARCHANTURLS.source],
  ['news', MARCHANTURLS.dynamic],
  ['live', MARCHANTURLS.pullLive],
  ['waitVerification', `${SHARE_PAGES}/waitVerification`],
  ['occasion', minCode_sceneJoin],
  ['clerk', MARCHANTURLS.clerk],
  ['promoter', minCode_promoter],
]

/** Scheme, host and path: an address counts only when all three are known. */
const placeOf = (address = ''): string | null => {
  try {
    const { origin, pathname } = new URL(address)
    return origin + pathname
  } catch {
    return null
  }
}

/** What a link of the client's shows; null for every other address. */
export const getUrlType = (address: string): LinkKind | null => {
  const place = placeOf(address)
  return pages.find(([, page]) => place && placeOf(page) === place)?.[0] ?? null
}

/** Whether an address leads to a page that the platform keeps for browsers, such as the invitation on a poster. */
export const isBrowserPage = (address: string): boolean => {
  const place = placeOf(address)
  return place !== null && (place.startsWith(`${placeOf(SHARE_PAGES)}/`) || place === placeOf(DOWNLOAD))
}

type Params = Record<string, string | undefined>

/** The ids in a link's query, or in the record behind its batch id. Screens that share write them differently. */
export const idsOf = (kind: LinkKind, params: Params) => {
  const { id, workerId, cardId, merchantCode, code, fromId, channelCode } = params
  const { eventCode, newsId, clerkCode, clerk_code = clerkCode } = params
  // Some links name only the one who is credited, who is then the sharer too.
  const userCode = params.higherLevelCode || clerk_code
  switch (kind) {
    case 'merchant':
      return { id: id || merchantCode, userCode }
    case 'clerk':
      return { id: workerId || cardId, merchantCode }
    case 'event':
      return { id: eventCode || code, clerk_code, userCode }
    case 'source':
      return { id: params.productCode, userCode }
    case 'live':
      return { id: merchantCode, clerk_code, userCode, channelCode }
    case 'news':
      return { id: newsId, userCode }
    case 'promoter':
      return { id: code, fromId }
    default:
      return { id }
  }
}
