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
  | 'source'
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
  /** User id of the content's owner. */
  userId?: string
  eventCode?: string
  /** Play type of goods. */
  activityType?: string
}

/** A subject with what a share of it shows and whom it credits. */
export interface ShareOptions extends ShareSubject {
  titleString?: string
  descriptionString?: string
  /** Picture of the content; for small thumbnails a portrait wins. */
  imgUrl?: string | null
  headImg?: string | null
  /** What the sharer is in the enterprise; any other value means that he is not of its staff. */
  isStaff?: number
  /** A live room that is shared on from a chat credits the sharer. */
  relationSelectStore?: unknown
  /** User name of the mini program in which the content opens. */
  wxMinId?: string
}

/** One tap on a channel: what is shared, as it was at that moment, and what has been found out for it. */
export interface Share {
  channel: ShareChannel
  props: ShareOptions
  /** The user code that is credited. */
  userCode: string
  program: OwnMiniProgram
  sharer: Sharer
}

/** What every shared record says of its sharer. */
export interface Sharer {
  /** Ties the act of sharing, its record and the later visits together. */
  batchShare: string
  /** The sharer's own user code. */
  higherLevelCode: string
  /** It was shared from the app. */
  installApp: true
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

/** An enterprise's own mini program; empty texts when it has none. */
export interface OwnMiniProgram {
  mpId: string
  appId: string
  /** A shared card may open its pages directly. */
  sameSubject: boolean
  sameSubjectPaths: MiniProgramPages
}
