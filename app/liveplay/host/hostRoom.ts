import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom, RecordingService, RecordingTemplate } from '../../core/types/live'
import type { LiveRoom, RoomState } from '../room/LiveRoom'
import type { PushPhase } from '../rules/pushState'

export interface HostParams {
  data: LiveChatroom
  infodata: Enterprise
  goBackKey?: string
  /** Called when the room closes, with 1 if it was on air. */
  onClosed?: (beginToLivePlay: 0 | 1) => void
}

export interface HostState extends RoomState {
  phase: PushPhase
  /** The camera may show. A recording that plays takes its place. */
  hasCamera: boolean
  recordNumber: number
  recordingData: RecordingService
  templateArr: RecordingTemplate[]
  /** While it is not empty, the loading box covers the room. */
  loadingHint: string
}

/** The host's room, as its push and its recorder see it. */
export interface HostRoom extends LiveRoom<HostState> {
  readonly room: LiveChatroom
  /** The room's record does not name its enterprise. */
  readonly merchantCode: string
  checkRoomInfo(): Promise<void>
  onSsendFolder(record: object, kind: 'file' | 'merchandise' | 'recorded'): void
}
