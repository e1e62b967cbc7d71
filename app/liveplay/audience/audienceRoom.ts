import type { SharedRoom } from '../../core/types/live'
import type { Relations } from '../goods/relatedStores'
import type { LiveRoom, RoomState } from '../room/LiveRoom'

export interface AudienceParams {
  /** The user id of the room's owner, and the code of his enterprise. */
  userId: string
  code: string
  /** The list entry that was tapped. */
  data?: { userCode?: string; [field: string]: any }
  /** The share that led to this room. */
  shareData?: SharedRoom
  /** The password of a private room, if the opener has asked the viewer for it. */
  password?: string
  onClosed?: () => void
}

/** What plays in the room. A stream is `resting` while another screen covers the room. */
export type Showing =
  'nothing' | 'resting' | 'ended' | { url: string } | { recordingUrl: string; startAt: number }

export interface AudienceState extends RoomState {
  /** The enterprise of the room on the screen. */
  code: string
  /** That enterprise could not be loaded. */
  lacksEnterprise: boolean
  isCollected: boolean
  /** The viewer is one of the room's administrators. */
  isAdmin: boolean
  storeUserCode: string
  relations: Relations
  showing: Showing
  /** A swipe to another room is still loading. */
  isSwitching: boolean
  hasBarrage: boolean
  isPaying: boolean
  /** The viewer waits for his own shops, and can leave meanwhile. */
  isWaiting: boolean
  /** The owner of the private room whose password is asked. */
  lockedOwner: string | null
}

/** The part of the viewer's room that `Playback` needs. */
export interface AudienceRoom extends LiveRoom<AudienceState> {
  /** The password of the room on the screen, if that room is private. */
  readonly password: string | undefined
  /** Like `latest` of the screen, but also null when the viewer has swiped to another room meanwhile. */
  ofThisRoom<T>(request: Promise<T>, topic: string): Promise<T | null>
  readRoom(): Promise<void>
  /** The host has changed the room, which is about to be read again. */
  readonly awaitsReread: boolean
  /** Ends a swipe: the room plays, or it has turned out that nothing can play. */
  settle(): void
}
