import { recordingApi, storeApi } from './api'
import { jsToJava } from './native/liveModule'

export const stopPush = (): void => void jsToJava('stopPush', { bool: true })

/** Stops the push, and releases camera and microphone. */
export const closeCamera = (): void => {
  stopPush()
  jsToJava('stopPreview', { bool: true })
}

/** Stops the recording that the platform makes of a room, if it makes one. */
export const stopRecording = async (chatroomId: string): Promise<void> => {
  const task = await recordingApi.recordingTaskInfo(chatroomId)
  if (!task.success || !task.data) return
  const { success, message } = await recordingApi.recordingTaskStop(chatroomId)
  console.info(success ? '停止成功' : '停止失败', message)
}

/** Ends the broadcast of an enterprise, if it is on air. */
export const liveToStop = async (merchantCode: string): Promise<void> => {
  const answer = await storeApi.merchantStatus(merchantCode)
  if (answer.success && answer.data.live) closeCamera()
}
