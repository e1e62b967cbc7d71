import { Model } from '../../core/hooks/Model'
import { toast } from '../../core/toast'
import { recordingApi } from '../api'

/** The recording of a broadcast that the platform makes. It may begin and end without this client. */
export class RecordingTask extends Model<{ isRecording: boolean }> {
  /** Counts requests: only the newest answer is about the present. */
  private requests = 0

  constructor(
    private chatroomId: string,
    private onChange: (isRecording: boolean) => void,
  ) {
    super({ isRecording: false })
  }

  /** Shows what the platform does. */
  async refresh(): Promise<void> {
    const mine = ++this.requests
    const { success, data } = await recordingApi.recordingTaskInfo(this.chatroomId)
    if (success && mine === this.requests) this.show(Boolean(data))
  }

  async start(task: { fileName: string; templateName?: string; duration?: number }): Promise<void> {
    const { chatroomId } = this
    const { success, message } = await recordingApi.recordingTaskStart({ chatroomId, ...task })
    this.settle(success, message, true)
  }

  stop = async (): Promise<void> => {
    const { success, message } = await recordingApi.recordingTaskStop(this.chatroomId)
    this.settle(success, message, false)
  }

  /** Drops the answers that are still on their way. */
  forget(): void {
    this.requests++
  }

  private settle(success: boolean, message: string, isRecording: boolean) {
    this.forget()
    if (success) return this.show(isRecording)
    toast(message)
    this.refresh()
  }

  private show(isRecording: boolean) {
    if (isRecording === this.state.isRecording) return
    this.set({ isRecording })
    this.onChange(isRecording)
  }
}
