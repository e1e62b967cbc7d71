import type { Enterprise } from './enterprise'

/** One city, its province, or the whole country, which the services spell `county`. */
export type Scope = 'local' | 'province' | 'county'

export type MerchantOrder = 'distance' | 'time' | 'hot'

/** An enterprise in a list. One without a name goes by its owner's. */
export interface MerchantListRecord extends Enterprise {
  userNickname?: string
  userName?: string
  userPhone?: string
}
