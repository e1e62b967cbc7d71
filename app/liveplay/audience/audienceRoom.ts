import type { Relations } from '../goods/relatedStores'
import type { LiveRoom, RoomState } from '../room/LiveRoom'

export interface AudienceParams {
  /** The owner of the room, and his enterprise. */
  userId: string
  code: string
  /** The entry that was tapped. */
  data?: { userCode?: string; [field: string]: any }
  /** Of a share that led here; its `clerk_code` is credited with purchases. */
  shareData?: any
  /** Of a private room, where the opener has asked for it. */
  password?: string
  onClosed?: () => void
}

/** What the picture shows. A stream rests while another screen covers the room. */
export type Showing =
  'nothing' | 'resting' | 'ended' | { url: string } | { recordingUrl: string; startAt: number }

export interface AudienceState extends RoomState {
  /** The enterprise of the room on the screen. */
  code: string
  isCollected: boolean
  /** The viewer is one of the room's administrators. */
  isAdmin: boolean
  storeUserCode: string
  relations: Relations
  showing: Showing
  /** A swipe has not settled yet. */
  isSwitching: boolean
  hasBarrage: boolean
  isPaying: boolean
  /** The owner of the private room whose password is asked. */
  lockedOwner: string | null
}

/** The viewer's room, as its player sees it. */
export interface AudienceRoom extends LiveRoom<AudienceState> {
  /** Of the room on the screen, if it is private. */
  readonly password: string | undefined
  /** Like `latest`, and null too when the viewer has swiped on meanwhile. */
  ofThisRoom<T>(request: Promise<T>, topic: string): Promise<T | null>
  /** Something plays, or the end was found. */
  settle(): void
}
