import type { Enterprise } from '../../core/types/enterprise'

/** What the lists of recordings tell the room that has opened them. */
export type RecordingsEvent =
  /** A recording plays in the room now, or no longer. */
  | { type: 'set'; statu: boolean; playUrl?: string }
  /** The broadcast was closed for a recording: to play it in the room, or to watch it. */
  | { type: 'down' | 'check' }
  | { type: 'del' | 'closedVideo' | 'start' }

export interface RecordedListParams {
  chatroomId: string
  /** 1 while the opener broadcasts or watches. */
  beginToLivePlay?: 0 | 1
  liveType?: 'push' | 'play'
  merchantCode?: string
  onRecordingsEvent?: (event: RecordingsEvent) => void
}

export interface LiveDetailsParams extends Partial<RecordedListParams> {
  /** The owner, and the enterprise. */
  userId: string
  code: string
  merchantData?: Enterprise
  /** A live room lies below. */
  isLiveStatus?: boolean
  liveWH?: { winWidth: number; winHeight: number }
  watchPeopleNumber?: number
  liveTitle?: string
  liveImage?: string
  /** Of a private room. */
  password?: string
  /** Called when the page closes. */
  onClosed?: () => void
}
