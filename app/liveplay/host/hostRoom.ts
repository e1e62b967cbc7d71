import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom, RecordingService, RecordingTemplate } from '../../core/types/live'
import type { LiveRoom, RoomState } from '../room/LiveRoom'
import type { PushPhase } from '../rules/pushState'

export interface HostParams {
  data: LiveChatroom
  infodata: Enterprise
  goBackKey?: string
  onClosed?: (wasOnAir: boolean) => void
}

export interface HostState extends RoomState {
  phase: PushPhase
  /** The camera is on. It is off while a recording plays. */
  hasCamera: boolean
  recordingCount: number
  service: RecordingService
  templates: RecordingTemplate[]
  /** The text of the loading indicator, which covers the room until this is empty. */
  loadingHint: string
}

/** The part of the host's room that `HostPush` and `HostRecorder` need. */
export interface HostRoom extends LiveRoom<HostState> {
  readonly room: LiveChatroom
  /** The code of the room's enterprise, which the record of the room lacks. */
  readonly merchantCode: string
  readRoom(): Promise<void>
  sendCommand(record: object, kind: 'file' | 'merchandise' | 'recorded'): void
}
