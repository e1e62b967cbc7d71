import { colors } from '../../component/theme'
import { ask } from '../../core/dialog'
import { promptForPublicTraffic } from '../../core/enterpriseSettings'
import type { Screen } from '../../core/hooks/useScreen'
import { merchantCanUpgrade } from '../../core/merchantTypes'
import { joinGroup } from '../../core/native/netSocket'
import { orderSound } from '../../core/native/orderSound'
import { permissions } from '../../core/native/permissions'
import { explainRefusal, openSetting } from '../../core/permissionPrompt'
import { merchantUpgradePage } from '../../core/routing/checkin'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { LiveChatroom } from '../../core/types/live'
import { AlertDialog } from '../../core/utils/alerts'
import { liveApi, recordingApi, storeApi } from '../api'
import { RoomChat } from '../chat/RoomChat'
import { stopRecording } from '../liveHelpers'
import { firstRoomState, LiveRoom } from '../room/LiveRoom'
import type { LiveRoomCommand } from '../rules/commands'
import { merchanChange } from '../rules/merchanChange'
import { hasTimeLeft, UNLIMITED } from '../rules/timeTexts'
import { HostPush } from './HostPush'
import { HostRecorder } from './HostRecorder'
import { hostAlerts } from './hostAlerts'
import type { HostParams, HostRoom, HostState } from './hostRoom'

const ON_AIR = 1
const BANNED = 2

const hearsGifts = () =>
  d.LivePushRoomSoundSettingList.some(({ name, value }) => name === '红包音效' && value)

/**
 * The state of the host's live room, which `LivePushRoomView` draws: opening, broadcasting, the platform's
 * commands, and closing.
 */
export class HostRoomControls extends LiveRoom<HostState> implements HostRoom {
  readonly chat: RoomChat = new RoomChat({
    busyText: '请不要频繁操作',
    flies: () => this.state.stage.isLandscape,
    merchantCode: () => this.merchantCode,
  })
  readonly push: HostPush = new HostPush(this)
  readonly recorder: HostRecorder = new HostRecorder(this, this.push)
  private isBanTold = false

  constructor(
    screen: Screen,
    private params: HostParams,
  ) {
    super(screen, {
      ...firstRoomState(),
      chatroom: { ...params.data, chatroomId: params.data.id },
      enterprise: params.infodata ?? null,
      phase: 'idle',
      hasCamera: false,
      recordingCount: 0,
      service: 1,
      templates: [],
      loadingHint: '',
    })
  }

  get room(): LiveChatroom {
    return this.state.chatroom!
  }

  get merchantCode(): string {
    return this.state.enterprise?.code ?? ''
  }

  open(): void {
    const { push, recorder } = this
    this.figures.load()
    recorder.loadTemplates()
    this.openCamera()
    this.joinGroup()
    this.chat.join(this.room.id)
    this.readRoom()
    push.loadPushUrl()
    recorder.loadService()
    recorder.countRecordings()
    promptForPublicTraffic('live')
  }

  override close(): void {
    super.close()
    if (this.recorder.isRecording) stopRecording(this.room.id)
    if (this.push.facts.isOnAir) toast('关闭成功')
    this.push.close()
    orderSound.release()
    this.params.onClosed?.(this.push.hasPushed)
  }

  /** The host has bought minutes, the recording service, or an upgrade. */
  servicesPaid = (): void => {
    this.recorder.loadService()
    this.readRoom()
  }

  private async openCamera() {
    const refused = await this.screen.latest(permissions.ask(['microphone', 'camera']), 'permissions')
    if (refused?.includes('microphone')) AlertDialog('温馨提示', '请前往设置开启录音权限', openSetting)
    else if (refused?.length) explainRefusal('camera', { brief: true })
    if (refused) this.showPreview()
  }

  private showPreview() {
    if (!this.state.isCovered) this.update({ hasCamera: !this.room.recordingUrl })
  }

  protected coverChanged(isCovered: boolean) {
    this.showPreview()
    if (isCovered) return
    // Another room that lay over this one has taken its place on the push channel; his own has left the chat.
    this.joinGroup()
    this.chat.rejoin()
  }

  /** Leaving ends the broadcast for all viewers, so the back key asks like the close button. */
  protected override staysOnBack() {
    if (!this.state.loadingHint) this.openPanel('exit')
    return true
  }

  private joinGroup() {
    joinGroup(this.room.id, this.room.password)
  }

  onNetworkStatus = (status: number | string) => {
    if (Number(status) < 0) return toast('网络状态不佳')
    if (Number(status) !== 0) return
    this.joinGroup()
    this.push.restart()
    this.chat.rejoin()
  }

  readRoom = async (): Promise<void> => {
    const answer = await this.screen.latest(liveApi.ImChatroomInfo(this.room.owner, undefined), 'room')
    if (!answer?.success || !answer.data) return
    const room = answer.data
    const hasNewPassword = room.password !== this.room.password
    this.update({ chatroom: { ...room, chatroomId: room.id } })
    if (hasNewPassword) this.joinGroup()
    this.showPreview()
    if (room.status === BANNED && room.reason) this.tellBan(room.reason)
  }

  private tellBan(reason: string) {
    if (this.isBanTold) return
    this.isBanTold = true
    this.push.stop()
    this.turnUpright()
    stopRecording(this.room.id)
    ask({
      title: '提示',
      description: `您的直播间已经被禁播，禁播原因：${reason}。请联系客服申请解禁!`,
      buttons: [{ label: '关闭', color: colors.danger, onPress: this.recorder.leave }],
    })
  }

  /** Sends a command to everybody in the room. The host's own screen changes when it receives the command too. */
  sendCommand = async (record: object, typeCode: 'file' | 'merchandise' | 'recorded'): Promise<void> => {
    const { success, message } = await liveApi.sendChatroomCommand(
      this.room.id,
      JSON.stringify({ ...record, typeCode }),
    )
    if (!success) toast(message)
  }

  /** Withdraws the pushed goods or file, for the viewers too. */
  override hideCard = (): void => void this.sendCommand({ code: '' }, 'merchandise')

  protected async obey(command: LiveRoomCommand) {
    switch (command.typeCode) {
      case 'gift':
        return hearsGifts() ? orderSound.play() : undefined
      case 'recording':
        return this.recorder.onSaved()
      case 'recorded':
        return command.pushType === 'banned' ? this.readRoom() : undefined
      case 'timeout':
        return this.timeRanOut(command.liveDuration)
      case 'priceChange': {
        const goods = await this.screen.latest(storeApi.getEventProductInfo(command.eventCode), 'price')
        // The host may have withdrawn the goods while their price was loading.
        if (goods?.success && this.state.pushedGoods?.code === command.eventCode)
          this.sendCommand(merchanChange(goods.data)!, 'merchandise')
        return
      }
      case undefined:
        return this.chat.announceJoin(command.userId, '', command.text)
    }
  }

  private timeRanOut(liveDuration = this.room.liveDuration) {
    this.update({ chatroom: { ...this.room, liveDuration } })
    this.push.hasRunOut = true
    this.push.stop()
    this.recorder.awaitSaving()
    this.showAlert(hostAlerts.liveOverdue(undefined, true))
  }

  /** Handles the button in the middle of the bar, which starts, pauses and resumes the broadcast. */
  pressStart = (): void => {
    const { room, push } = this
    if (push.facts.isOnAir || room.timePack === UNLIMITED) this.startPreparing()
    else if (!hasTimeLeft(room)) this.showAlert(hostAlerts.liveOverdue())
    else this.showAlert(push.hasRunOut ? hostAlerts.startOverAgain : hostAlerts.confirmStart(room))
  }

  private startPreparing() {
    if (this.recorder.isHandingOver) this.showAlert(hostAlerts.closing)
    else if (this.room.recordingUrl) this.showAlert(hostAlerts.start)
    else this.startLive()
  }

  private startLive() {
    const { push, recorder, state } = this
    recorder.loadService()
    if (state.phase === 'requested') toast('请勿频繁操作！')
    else if (state.phase === 'paused') push.resume()
    else if (state.phase !== 'pushing') push.start()
    else if (recorder.isRecording) this.showAlert(hostAlerts.suspended)
    else push.pause()
  }

  confirmAlert = async (): Promise<void> => {
    const type = this.state.alertData?.type
    this.closeAlert()
    if (type === 'confirmStart') this.startPreparing()
    if (type === 'liveOverdue')
      openView('MerchantAddServices', { defSelectServicesCode: ['merchant.live.time'] })
    if (type === 'startOverAgain') this.recorder.leave()
    if (type === 'suspended') this.push.pause()
    if (type !== 'start') return
    await recordingApi.recordingHistoryStopPlay(this.room.id)
    this.sendCommand({ pushType: 'switch' }, 'recorded')
    this.leave()
  }

  cancelAlert = (): void => {
    this.closeAlert()
    if (this.state.alertData?.type === 'liveOverdue' && merchantCanUpgrade())
      merchantUpgradePage({ merchantData: this.state.enterprise })
  }

  /** Leaves the room. What the host broadcasts from a computer goes on, and he is told so. */
  exit = async (): Promise<void> => {
    const answer = await this.screen.latest(liveApi.ImChatroomInfo(this.room.owner, undefined), 'exit')
    if (!answer) return
    const isOnAirElsewhere = answer.success && answer.data?.status === ON_AIR && !this.push.facts.isOnAir
    this.closePanel('exit')
    toast(isOnAirElsewhere ? '您正在PC端开启直播，停止直播才能关闭直播间' : '关闭成功')
    this.push.close()
    this.recorder.leave()
  }
}
