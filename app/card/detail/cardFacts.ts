import type { ClerkCard } from '../../core/types/card'
import { BUSINESS_PARTNER, MANAGEMENT } from '../../core/types/card'
import { jsonParse } from '../../core/utils/json'

export const TEMPORARY = 'temporary'
export const PENDING = 2
export const EXPIRED = 3

type Card = Partial<ClerkCard>

/** Older records carry the text "undefined" in place of a code. */
export const hasEnterprise = ({ merchantCode }: Card): boolean =>
  Boolean(merchantCode) && merchantCode !== TEMPORARY && merchantCode !== 'undefined'

/** Whether the card shows goods and news. */
export const isShowBottomMenue = (merchantCode?: string, status?: number | null): boolean =>
  hasEnterprise({ merchantCode }) && status != null && Number(status) !== PENDING

export const getStatusOfIsShowWxPhone = (
  isMind: boolean,
  isOneShelfStore: boolean,
  lookEachOther?: boolean,
): boolean => isMind || isOneShelfStore || Boolean(lookEachOther)

export const getTitleOfShare = ({ name, merchantShortName, merchantName, company }: Card): string =>
  name
    ? `${merchantShortName || merchantName || company || ''} ${name}的名片，请惠存`.trim()
    : '这是我的名片，请惠存'

export const getCoverOfShare = ({ merchantBgUrls }: Card): string => merchantBgUrls?.[0] ?? ''

export const addressOf = (card: Card): string => card.merchantAddr || card.addr || ''

export const companyOf = (card: Card): string => card.merchantName || card.company || ''

/** Whether the owner of the card has an invite button. */
export const recruits = ({ role, status, merchantType }: Card): boolean =>
  (role === BUSINESS_PARTNER || role === MANAGEMENT) &&
  status !== PENDING &&
  !['365', '365store'].includes(merchantType ?? '')

/** The addresses in a value that should be a list of them; null when it is none. */
export const addressesIn = (list: unknown): string[] | null =>
  Array.isArray(list) ? list.map(one => (typeof one === 'string' ? one : '')) : null

/** The record in a JSON text that somebody else wrote; empty when it holds none. */
export const recordIn = (text?: string | null): Record<string, unknown> => {
  const record = jsonParse(text)
  return record && typeof record === 'object' && !Array.isArray(record) ? record : {}
}

export const albumOf = ({ albumUrl, albumUrlList }: Card): string[] =>
  (addressesIn(jsonParse(albumUrl)) ?? addressesIn(jsonParse(albumUrlList)) ?? []).filter(Boolean)
