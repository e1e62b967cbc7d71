import type { Enterprise } from '../../core/types/enterprise'

/** Events that the lists of recordings report to the live room below them. */
export type RecordingsEvent =
  /** A recording plays in the room now, or no longer. */
  | { type: 'set'; statu: boolean; playUrl?: string }
  /** The broadcast was closed for a recording: to play it in the room, or to watch it. */
  | { type: 'down' | 'check' }
  | { type: 'del' | 'closedVideo' | 'start' }

export interface RecordedListParams {
  chatroomId: string
  /** 1 while the live room below is broadcasting or playing. */
  beginToLivePlay?: 0 | 1
  liveType?: 'push' | 'play'
  merchantCode?: string
  onRecordingsEvent?: (event: RecordingsEvent) => void
}

export interface LiveDetailsParams extends Partial<RecordedListParams> {
  /** The user id of the room's owner, and the code of his enterprise. */
  userId: string
  code: string
  merchantData?: Enterprise
  /** The live room of this enterprise is the screen below. */
  isLiveStatus?: boolean
  liveWH?: { winWidth: number; winHeight: number }
  watchPeopleNumber?: number
  liveTitle?: string
  liveImage?: string
  /** The password of a private room. */
  password?: string
}
