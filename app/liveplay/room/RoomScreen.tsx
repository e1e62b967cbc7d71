import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { createRef, type ReactNode } from 'react'
import type { LiveAlertData } from '../../component/dialogs/LiveAlertDialog'
import { onBackKey } from '../../core/native/backKey'
import { leaveGroup } from '../../core/native/netSocket'
import { orientation } from '../../core/native/orientation'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import type { LiveChatroom, LiveFileRecord } from '../../core/types/live'
import { BaseScreen } from '../../shell/BaseScreen'
import { storeApi } from '../api'
import { ChatInputBar } from '../chat/ChatInputBar'
import { LiveChatPanel } from '../chat/LiveChatPanel'
import type { RoomChat } from '../chat/RoomChat'
import { MapPopup } from '../files/MapPopup'
import { openLiveFile } from '../files/openLiveFile'
import type { LiveAnchorHeader } from '../header/LiveAnchorHeader'
import { HIGH_QUALITY } from '../native/contract'
import { type LiveRoomCommand, parseCommand } from '../rules/commands'
import type { GoodsSummary } from '../rules/merchanChange'
import { type Stage, uprightStage } from './stage'

export type Panel =
  | 'input'
  | 'chat'
  | 'goods'
  | 'files'
  | 'map'
  | 'more'
  | 'quality'
  | 'beauty'
  | 'exit'
  | 'gift'
  | 'stores'
  | 'share'

export interface RoomState {
  stage: Stage
  /** What is open over the video, the topmost last. */
  panels: Panel[]
  chatroomData: LiveChatroom | null
  infodata: Enterprise | null
  /** What the host has pushed last: goods, or a file. */
  merchanData: Omit<GoodsSummary, 'typeCode'> | null
  filedata: LiveFileRecord | null
  /** The file whose place the map shows. */
  place: LiveFileRecord | null
  alertData: LiveAlertData | null
  showAlert: boolean
  resolutionType: number
  bShowPoster: boolean
  /** Another screen lies over the room. */
  isCovered: boolean
}

export const firstRoomState = (): RoomState => ({
  stage: uprightStage(),
  panels: [],
  chatroomData: null,
  infodata: null,
  merchanData: null,
  filedata: null,
  place: null,
  alertData: null,
  showAlert: false,
  resolutionType: HIGH_QUALITY,
  bShowPoster: false,
  isCovered: false,
})

/** What the host's room and the viewer's have in common: the chat, the commands, the panels and the turning. */
export abstract class RoomScreen<P extends object, S extends RoomState> extends BaseScreen<P, S> {
  abstract readonly chat: RoomChat
  readonly header = createRef<LiveAnchorHeader>()
  private hasLeft = false

  /** Gets every command of this room, after what both rooms do with it. */
  protected abstract obey(command: LiveRoomCommand): void
  /** The room is on top again, or another screen has come over it. */
  protected abstract coverChanged(isCovered: boolean): void

  update = (change: Partial<S> | Partial<RoomState>, then?: () => void): void =>
    this.setState(change as S, then)

  /** Called by the rooms when they mount. */
  protected openRoom(): void {
    const { chat } = this
    this.listenToHost('MessageEvent', ({ data }) => this.netMsgListener({ cmdStr: data }))
    this.listenToHost('receiveMessage', chat.receiveMessageContent)
    this.listenToHost('userJoinChatroom', chat.userJoined)
    this.hold(onBackKey(this.onBackAndroid))
    for (const [event, isCovered] of [
      ['blur', true],
      ['focus', false],
    ] as const) {
      const changed = () => {
        if (isCovered === this.state.isCovered) return
        if (isCovered) this.downOrRightScreen()
        this.update({ isCovered }, () => this.coverChanged(isCovered))
      }
      this.hold(this.props.navigation.addListener(event, changed))
    }
    const tag = this.props.route?.key
    activateKeepAwakeAsync(tag).catch(() => undefined)
    this.hold(() => {
      this.hasLeft = true
      chat.leave()
      leaveGroup()
      orientation.portrait()
      deactivateKeepAwake(tag).catch(() => undefined)
    })
    this.loadPosterSwitch()
  }

  private async loadPosterSwitch() {
    const answer = await this.latest(storeApi.getVariableconfig({ variable: 'LiveRoomPosterShow' }), 'poster')
    if (answer?.success) this.update({ bShowPoster: Number(answer.data) === 1 })
  }

  /** Closes the room with whatever lies over it, once. */
  leave = (): void => {
    if (this.hasLeft) return
    this.hasLeft = true
    this.exitFrom(this.props.route!.key)
  }

  netMsgListener({ cmdStr }: { cmdStr: string }): void {
    const command = parseCommand(cmdStr, this.state.chatroomData?.id)
    if (!command) return
    if (command.typeCode === 'gift') this.chat.showGift(command)
    if (command.typeCode === 'file') this.update({ filedata: command, merchanData: null })
    if (command.typeCode === 'merchandise') this.update({ merchanData: command, filedata: null })
    this.obey(command)
  }

  /** Reason 0 is a plain removal, 1 the end of the chat room; any other means that the account went offline. */
  protected listenToKicks(onDissolved?: () => void): void {
    this.listenToHost('beKickedReason', ({ chatroomId, aReason }) => {
      if (String(chatroomId) !== this.state.chatroomData?.id) return
      if (Number(aReason) === 1) return onDissolved?.()
      this.chat.JoinTheChatRoom()
      if (Number(aReason) !== 0) toast('当前账号离线')
    })
  }

  isOpen = (panel: Panel): boolean => this.state.panels.includes(panel)

  openPanel = (panel: Panel): void => {
    // The share panel lies above all screens, and so cannot turn with the room.
    if (panel === 'share') this.downOrRightScreen()
    this.setState(state => ({ ...state, panels: [...state.panels.filter(one => one !== panel), panel] }))
  }

  closePanel = (panel: Panel): void =>
    this.setState(state => ({ ...state, panels: state.panels.filter(one => one !== panel) }))

  private onBackAndroid = (): boolean => {
    if (!this.isOnTop) return false
    const panel = this.state.panels.at(-1)
    if (panel) this.closePanel(panel)
    return panel !== undefined || this.staysOnBack()
  }

  /** Asked when the back key finds no panel open. */
  protected staysOnBack(): boolean {
    return false
  }

  showAlert = (alertData: LiveAlertData): void => this.update({ alertData, showAlert: true })
  closeAlert = (): void => this.update({ showAlert: false })

  protected resize = (width: number, height: number): void =>
    this.setState(state => {
      const [winWidth, winHeight] = state.stage.isTurned ? [height, width] : [width, height]
      return { ...state, stage: { ...state.stage, winWidth, winHeight } }
    })

  private setStage(isLandscape: boolean, isTurned: boolean) {
    this.setState(state => {
      const { winWidth, winHeight } = state.stage
      const size =
        isTurned === state.stage.isTurned
          ? { winWidth, winHeight }
          : { winWidth: winHeight, winHeight: winWidth }
      return { ...state, stage: { ...size, isLandscape, isTurned } }
    })
  }

  liveScreen = async (): Promise<void> => this.setStage(true, !(await orientation.landscape()))

  /** Back to portrait. */
  downOrRightScreen = (): void => {
    if (!this.state.stage.isLandscape) return
    orientation.portrait()
    this.setStage(false, false)
  }

  turn = (): void => void (this.state.stage.isLandscape ? this.downOrRightScreen() : this.liveScreen())

  /** The size of the upright room, for the screens that open over it. */
  get liveWH(): { winWidth: number; winHeight: number } {
    const { winWidth, winHeight } = this.state.stage
    return { winWidth: Math.min(winWidth, winHeight), winHeight: Math.max(winWidth, winHeight) }
  }

  showPlace = (place: LiveFileRecord): void => {
    this.downOrRightScreen()
    this.update({ place, panels: ['map'] })
  }

  openPushedFile = (file: LiveFileRecord): void => openLiveFile(file, this.showPlace, 'PlayVideoView')

  sendOnPress = (goods: GoodsEvent): void => {
    this.chat.sendGoods(goods)
    this.closePanel('goods')
  }

  protected renderSharedPanel(panel: Panel): ReactNode {
    const { chat } = this
    const close = () => this.closePanel(panel)
    if (panel === 'input')
      return <ChatInputBar floating onSend={text => chat.sendaMessage(text, 0)} onBlur={close} />
    if (panel === 'map') return <MapPopup location={this.state.place!} onClose={close} />
    if (panel !== 'chat') return null
    return (
      <LiveChatPanel
        ref={chat.panel}
        line={chat}
        messageHistory={chat.dataSourcesList}
        sendaMessage={chat.sendaMessage}
        clickTheGoods={this.clickLivegoods}
        cancelImChatView={close}
      />
    )
  }

  clickLivegoods = (): void => this.openPanel('goods')
}
