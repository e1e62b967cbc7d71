import type { Flag, Time } from './basics'
import type { Enterprise } from './enterprise'
import type { GoodsEvent } from './goods'
import type { RedEnvelopeMessage } from './im'

/** What an entry of a feed stands for; empty for an ordinary post. */
export type NewsAction =
  '' | 'merchant' | 'clerk' | 'clerkHot' | 'clerkNew' | 'event' | 'live' | 'h5' | 'news'

/** A piece of a post's content. A picture's address may name a video. */
export type NewsBlock =
  | { type: 'text'; value: string }
  | { type: 'image'; value: string }
  | { type: 'video'; value: string; image?: string }
  | { type: 'link'; value: string; image?: string; is3D?: boolean }
  | { type: 'web'; value: { value: string; image: string } }

/** A post of an enterprise, or another entry that the platform mixes into the same feeds. */
export interface NewsRecord {
  id: string
  merchantCode: string
  userId: string
  userCode: string
  action: NewsAction
  /** JSON text: what the action needs. */
  params: string
  /** JSON text of a list of `NewsBlock`; posts without it have `fileUrls`. */
  json: string
  fileUrls?: string[]
  description: string
  type: string
  typeName: string
  /** 1 published, -1 refused, 2 waiting for the main store. */
  status: 1 | -1 | 2
  /** Why the audit refused it. */
  reason?: string
  /** Shown on the enterprise's cards; pinned there. */
  clerk: Flag
  level: number
  syncId?: string
  syncBranchCodes?: string[]
  /** Made in the back office on a PC. */
  platform: Flag
  /** The platform's own articles have none. */
  merchant?: Enterprise
  eventList?: GoodsEvent[]
  shares: number
  isLike: Flag
  likeCount?: number
  createdTime: Time
  modifiedTime: Time
  isFavorites?: Flag
  /** Added by the client: where the visit comes from, a red envelope that goes with the post, its row's height. */
  scene?: string
  sceneDT?: string
  messageData?: RedEnvelopeMessage
  height?: number
}

/** The enterprise that the user manages on the screen that shows a post. It chooses offers, and grants nothing. */
export type PermissionData = Pick<Enterprise, 'code' | 'userId' | 'status'>

/** A category of posts. */
export interface NewsTypeRecord {
  id: string
  /** The key that posts carry. */
  type: string
  typeName: string
  /** Place of an enterprise's own type; negative or absent for the platform's. */
  sort?: number | null
}

/** Somebody who took part in an offer. */
export interface Participation {
  id: string
  user?: { headimg?: string; nickname?: string }
  createdTime?: Time
}
