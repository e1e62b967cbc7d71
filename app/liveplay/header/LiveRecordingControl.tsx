import { Component } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { LiveAlertDialog } from '../../component/dialogs/LiveAlertDialog'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { open } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { RecordingService, RecordingTemplate } from '../../core/types/live'
import { recordingApi } from '../api'
import { look, onVideo } from '../room/look'
import { LONGEST_TITLE } from '../rules/roomTitles'
import { LiveRecordTimer } from './LiveRecordTimer'

export const SERVICE_TEXTS = {
  '-1': '未开通直播录播增值服务',
  0: '直播录播增值服务已过期',
  1: '暂无录播内容',
}

export const buyRecordingService = (): void =>
  open('MerchantAddServices', { defSelectServicesCode: ['merchant.live.record'] })

export interface RecordingProps {
  /** How many recordings the room has; the next one is numbered after them. */
  recordNumber: number
  recordingData: RecordingService
  recordingTheCallback: (isRecording: boolean) => void
  startOverAgainCallback: () => void
  turned: boolean
}

interface Props extends RecordingProps {
  chatroomId: string
  liveTitle: string
  templateArr: RecordingTemplate[]
}

/** Starts and stops the recording of a broadcast. */
export class LiveRecordingControl extends Component<Props, { openTimer: boolean; showAlert: boolean }> {
  state = { openTimer: false, showAlert: false }
  /** Counts requests: only the newest answer is about the present. */
  private requests = 0

  componentDidMount() {
    this.seamlessConnection()
  }

  componentWillUnmount() {
    this.requests++
  }

  /** Shows what the platform does: a task may have been begun or ended without this control. */
  async seamlessConnection(): Promise<void> {
    const mine = ++this.requests
    const { success, data } = await recordingApi.recordingTaskInfo(this.props.chatroomId)
    if (success && mine === this.requests) this.show(Boolean(data))
  }

  startRecording = async (): Promise<void> => {
    const { chatroomId, liveTitle, recordNumber, recordingData, templateArr } = this.props
    if (recordingData !== 1) return this.setState({ showAlert: true })
    const number = ` ${recordNumber + 1}`
    const mp4Data = templateArr.find(({ templateName }) => templateName === 'MP4')
    const { success, message } = await recordingApi.recordingTaskStart({
      chatroomId,
      fileName: liveTitle.slice(0, LONGEST_TITLE - number.length) + number,
      templateName: mp4Data?.templateName,
      duration: mp4Data && Math.floor(mp4Data.duration / 60),
    })
    this.settle(success, message, true)
  }

  endRecording = async (): Promise<void> => {
    const { success, message } = await recordingApi.recordingTaskStop(this.props.chatroomId)
    this.settle(success, message, false)
  }

  private settle(success: boolean, message: string, isRecording: boolean) {
    this.requests++
    if (success) return this.show(isRecording)
    toast(message)
    this.seamlessConnection()
  }

  private show(openTimer: boolean) {
    if (openTimer === this.state.openTimer) return
    this.setState({ openTimer })
    this.props.recordingTheCallback(openTimer)
  }

  private closeAlert = () => this.setState({ showAlert: false })

  render() {
    const { recordingData, startOverAgainCallback, turned } = this.props
    const { openTimer, showAlert } = this.state
    return (
      <>
        <Press
          onPress={openTimer ? this.endRecording : this.startRecording}
          accessibilityLabel={openTimer ? '停止录制' : '开始录制'}
          style={[look.row, styles.pill]}
        >
          <View style={[styles.dot, !openTimer && styles.ring]} />
          {openTimer ? (
            <LiveRecordTimer startOverAgainCallback={startOverAgainCallback} />
          ) : (
            <AppText style={look.note}>开始录制</AppText>
          )}
          {openTimer && <View style={styles.stop} />}
        </Press>
        <LiveAlertDialog
          turned={turned}
          showAlert={showAlert}
          alertData={{ content: SERVICE_TEXTS[recordingData], sureText: '前往开通', alignItems: 'center' }}
          onPressCancel={this.closeAlert}
          onPressSure={() => {
            this.closeAlert()
            buyRecordingService()
          }}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({
  pill: {
    height: w1(28),
    gap: w1(6),
    paddingHorizontal: w1(10),
    borderRadius: radius.pill,
    backgroundColor: onVideo.veil,
  },
  dot: { width: w1(10), height: w1(10), borderRadius: radius.pill, backgroundColor: onVideo.red },
  ring: { width: w1(13), height: w1(13), borderWidth: 2, borderColor: colors.onMain },
  stop: { width: w1(10), height: w1(10), borderRadius: 2, backgroundColor: colors.onMain },
})
