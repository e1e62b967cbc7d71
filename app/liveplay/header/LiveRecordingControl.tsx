import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import type { RecordingService, RecordingTemplate } from '../../core/types/live'
import { truncatedString } from '../../core/utils/texts'
import { look, roomColors } from '../room/look'
import { LONGEST_TITLE } from '../rules/roomTitles'
import { LiveRecordTimer } from './LiveRecordTimer'
import { RecordingTask } from './RecordingTask'

export const SERVICE_TEXTS = {
  '-1': '未开通直播录播增值服务',
  0: '直播录播增值服务已过期',
  1: '暂无录播内容',
}

export const buyRecordingService = (): void =>
  openView('MerchantAddServices', { defSelectServicesCode: ['merchant.live.record'] })

export interface RecordingProps {
  /** A ref to the recording, for `refresh`. */
  control: Ref<RecordingTask>
  /** The number of the room's recordings. The name of the next one ends with the number that follows. */
  recordingCount: number
  service: RecordingService
  templates: RecordingTemplate[]
  onRecording: (isRecording: boolean) => void
  onTooLong: () => void
  turned: boolean
}

interface Props extends RecordingProps {
  chatroomId: string
  liveTitle: string
}

/** Starts and stops the recording of a broadcast. */
export function LiveRecordingControl({ control, chatroomId, liveTitle, onRecording, ...props }: Props) {
  const [{ isRecording }, task] = useModel(() => new RecordingTask(chatroomId, onRecording))
  const [showAlert, setShowAlert] = useState(false)
  useImperativeHandle(control, () => task, [task])
  useMount(() => task.refresh())
  useUnmount(() => task.forget())

  const start = () => {
    if (props.service !== 1) return setShowAlert(true)
    const number = ` ${props.recordingCount + 1}`
    const mp4Data = props.templates.find(({ templateName }) => templateName === 'MP4')
    task.start({
      fileName: truncatedString(liveTitle, LONGEST_TITLE - number.length) + number,
      templateName: mp4Data?.templateName,
      duration: mp4Data && Math.floor(mp4Data.duration / 60),
    })
  }

  return (
    <>
      <Press
        onPress={isRecording ? task.stop : start}
        accessibilityLabel={isRecording ? '停止录制' : '开始录制'}
        style={[look.row, styles.pill]}
      >
        <View style={[styles.dot, !isRecording && styles.ring]} />
        {isRecording ? (
          <LiveRecordTimer onTooLong={props.onTooLong} />
        ) : (
          <AppText style={look.note}>开始录制</AppText>
        )}
        {isRecording && <View style={styles.stop} />}
      </Press>
      <LiveAlertDialog
        turned={props.turned}
        showAlert={showAlert}
        alertData={{
          content: SERVICE_TEXTS[props.service],
          sureText: '前往开通',
          alignItems: 'center',
        }}
        onPressCancel={() => setShowAlert(false)}
        onPressSure={() => {
          setShowAlert(false)
          buyRecordingService()
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  pill: {
    height: w1(28),
    gap: w1(6),
    paddingHorizontal: w1(10),
    borderRadius: radius.pill,
    backgroundColor: roomColors.veil,
  },
  dot: { width: w1(10), height: w1(10), borderRadius: radius.pill, backgroundColor: roomColors.red },
  ring: { width: w1(13), height: w1(13), borderWidth: 2, borderColor: colors.onMain },
  stop: { width: w1(10), height: w1(10), borderRadius: 2, backgroundColor: colors.onMain },
})
