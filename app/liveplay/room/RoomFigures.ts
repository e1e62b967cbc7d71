import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import type { LivePrecast } from '../../core/types/live'
import { liveApi, recordingApi } from '../api'

interface State {
  /** The number of viewers. */
  viewers: number
  /** The next announced broadcast. */
  precast: LivePrecast | null
}

/** The figures in a room's header, which change while the room is open. */
export class RoomFigures extends Model<State> {
  constructor(
    private screen: Screen,
    private roomId: () => string | undefined,
  ) {
    super({ viewers: 0, precast: null })
  }

  load(): void {
    this.countViewers()
    this.loadPrecast()
  }

  countViewers = async (): Promise<void> => {
    const id = this.roomId()
    const answer = id ? await this.screen.latest(liveApi.chatroomAffiliationsCount(id), 'viewers') : null
    if (answer?.success && id === this.roomId() && answer.data !== this.state.viewers)
      this.set({ viewers: answer.data })
  }

  loadPrecast = async (): Promise<void> => {
    const id = this.roomId()
    const answer = id ? await this.screen.latest(recordingApi.recordingPrecastNext(id), 'precast') : null
    if (answer?.success && id === this.roomId()) this.set({ precast: answer.data })
  }

  /** Resets the figures after the viewer has left the room. */
  clear(): void {
    this.set({ viewers: 0, precast: null })
  }
}
