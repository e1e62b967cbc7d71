import { colors } from '../component/theme'
import { ask } from '../core/dialog'
import { openLiveRoom } from '../core/routing/liveRoom'
import { recordingApi, storeApi } from './api'
import { jsToJava } from './native/liveModule'
import { merchanChange } from './rules/merchanChange'
import { remainingTimeBroadcastRoom } from './rules/timeTexts'

const liveClose = (): void => void jsToJava('stopPush', { bool: true })

/** Stops the push, and releases camera and microphone. */
const closeCamera = (): void => {
  liveClose()
  jsToJava('stopPreview', { bool: true })
}

export const liveHelpers = {
  liveBannedPrompt(text: string | undefined, onClose: () => void): void {
    if (text)
      ask({
        title: '提示',
        description: text,
        buttons: [{ label: '关闭', color: colors.danger, onPress: onClose }],
      })
  },

  AlertGeneralPopup(
    title: string,
    description: string,
    first: string,
    second: string,
    onSecond: () => void,
    onFirst?: () => void,
  ): void {
    ask({
      title,
      description,
      buttons: [
        { label: first, onPress: onFirst },
        { label: second, onPress: onSecond },
      ],
    })
  },

  /** Stops the room's recording, if one runs. */
  async recordingTaskInfo(chatroomId?: string): Promise<void> {
    if (!chatroomId) return
    const task = await recordingApi.recordingTaskInfo(chatroomId)
    if (!task.success || !task.data) return
    const { success, message } = await recordingApi.recordingTaskStop(chatroomId)
    console.info(success ? '停止成功' : '停止失败', message)
  },

  /** Ends the broadcast of an enterprise that is on air. */
  async liveToStop(merchantCode?: string): Promise<void> {
    if (!merchantCode) return
    const answer = await storeApi.merchantStatus(merchantCode)
    if (answer.success && answer.data.live) closeCamera()
  },

  liveClose,
  closeCamera,
  merchanChange,
  openLiveRoom,
  remainingTimeBroadcastRoom,
}
