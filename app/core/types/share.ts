import type { Flag } from './basics'

/** The ways to share something. */
export type ShareChannel = 'Friend' | 'clerkShop' | 'PYQ' | 'Url' | 'message' | 'poster' | 'IM'

/** What can be shared. */
export type ShareContentType =
  | 'clerk'
  | 'merchant'
  | 'estate'
  | 'shopProduct'
  | 'estateProject'
  | 'layout'
  | 'dynamic'
  | 'pushLive'
  | 'pullLive'
  | 'invite'
  | 'learning_voice'
  | 'learning_url'
  | 'learning_href'
  | 'helpCancer'
  | 'presowing'
  | 'temporaryClerk'

/** Something to share, as the screen that shows it describes it. Which fields it needs depends on the type. */
export interface ShareSubject {
  type: ShareContentType
  /** The goods, card, enterprise, post, live room … itself. */
  data?: Record<string, any> | null
  /** What `data` does not say: of a card its id and enterprise, of a live room its room. */
  extraData?: Record<string, any>
  merchantCode?: string | null
  /** The owner. */
  userId?: string
  eventCode?: string
  /** Play type of goods. */
  activityType?: string
}

/** What a share opens, and whom it credits. Kept by the platform under a batch id, which alone travels. */
export type ShareParamsRecord = Record<string, unknown>

export type ShareCollectType = 'clerk' | 'merchant' | 'live' | 'goods' | 'news'

/** The statistic of one share. */
export interface ShareCollectRecord {
  shareType: ShareCollectType
  clerkId?: string | number
  extendId?: string | number
  merchantCode?: string | null
  eventCode?: string
  productCode?: string | null
  newsId?: string | number
  higherLevelCode: string
  clerkUserCode: string
  batchShare: string
}

/** An enterprise's own mini program; without `mpId` and `appId` when it has none. */
export interface MerchantWxMinInfo {
  /** The user name that a shared card names. */
  mpId?: string
  /** The application id that a code names. */
  appId?: string
  /** 1: a shared card may open its pages directly. */
  sameSubject?: Flag
  /** JSON text of `MiniProgramPages`. */
  json?: string
}

/** Paths of the pages in an enterprise's own mini program. */
export type MiniProgramPages = Partial<
  Record<'clerk' | 'event' | 'home' | 'news' | 'live' | 'waitVerification', string>
>
