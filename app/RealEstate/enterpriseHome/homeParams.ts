import type { HomeRecord } from '../../core/calls/merchantHome'
import type { VisitOrigin } from '../../core/followVisit'
import type { RedEnvelopeMessage } from '../../core/types/im'

export interface HomeParams {
  code?: string | null
  /** Handed to the share panel. */
  userId?: string | null
  /** The user through whom the visitor came. */
  userCode?: string
  /** The home was opened from a live room, whose screen has the key `goBackKey`. */
  isLiveStatus?: boolean | null
  goBackKey?: string | null
  /** That room has ended, and closes together with the home. */
  isLiveEnd?: boolean
  /** "news" or "MerchantNews" selects a shop's news tab. */
  defSelectPageName?: string | null
  /** Opened from a business card: a shop shows its news alone. */
  fromClerkStyle?: boolean
  /** A task envelope that a shop offers to open. */
  messageData?: RedEnvelopeMessage | null
  /** Openers pass more than the home reads, such as `tagCode`, `allowUnfollow` and `liveWH`. */
  [unread: string]: unknown
}

/** What the entry hands to a template. */
export interface TemplateProps
  extends Pick<
    HomeParams,
    'userId' | 'userCode' | 'isLiveStatus' | 'defSelectPageName' | 'fromClerkStyle' | 'messageData'
  > {
  code: string
  merchantInfo: HomeRecord
  /** Loads the record anew; it arrives as `merchantInfo`. */
  reloadRecord: () => Promise<void>
  /** Keeps what the user has changed himself, so that it shows whether or not the record loads again. */
  setRecord: (record: HomeRecord) => void
  returnToTheStudio: () => void
  origin?: VisitOrigin
}
