import { Model } from '../../core/hooks/Model'
import { toast } from '../../core/toast'
import { recordingApi } from '../api'

/** The platform's recording of a broadcast. It can also start and stop without this client. */
export class RecordingTask extends Model<{ isRecording: boolean }> {
  /** Counts the requests, so that the answer to an earlier one is dropped. */
  private requests = 0

  constructor(
    private chatroomId: string,
    private onChange: (isRecording: boolean) => void,
  ) {
    super({ isRecording: false })
  }

  /** Asks the platform whether it is recording. */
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

  /** Drops the answers of running requests. */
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
