import type { MerchantListRecord } from '../../core/types/directory'

type KeptPage = MerchantListRecord[] | null | undefined

declare module '../../core/data' {
  interface Data {
    /** The cached first pages of the ranking, of the nearby enterprises, and of each industry. */
    merchantBankList?: KeptPage
    merchantRecommendList?: KeptPage
    [key: `merchantTagBankList${string}`]: KeptPage
  }
}
