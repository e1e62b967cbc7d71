import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom, RecordingService, RecordingTemplate } from '../../core/types/live'
import type { LiveRoom, RoomState } from '../room/LiveRoom'
import type { PushPhase } from '../rules/pushState'

export interface HostParams {
  data: LiveChatroom
  enterprise: Enterprise
  goBackKey?: string
  onClosed?: (wasOnAir: boolean) => void
}

export interface HostState extends RoomState {
  phase: PushPhase
  /** The camera may show. A recording that plays takes its place. */
  hasCamera: boolean
  recordingCount: number
  service: RecordingService
  templates: RecordingTemplate[]
  /** While it is not empty, the loading box covers the room. */
  loadingHint: string
}

/** The host's room, as its push and its recorder see it. */
export interface HostRoom extends LiveRoom<HostState> {
  readonly room: LiveChatroom
  /** The room's record does not name its enterprise. */
  readonly merchantCode: string
  readRoom(): Promise<void>
  sendCommand(record: object, kind: 'file' | 'merchandise' | 'recorded'): void
}
