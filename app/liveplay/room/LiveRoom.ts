import type { LiveAlertData } from '../../component/dialogs/LiveAlertDialog'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { leaveGroup } from '../../core/native/netSocket'
import { orientation } from '../../core/native/orientation'
import { exitFrom } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import type { LiveChatroom, LiveFileRecord } from '../../core/types/live'
import type { RoomChat } from '../chat/RoomChat'
import { openLiveFile } from '../files/openLiveFile'
import { HIGH_QUALITY } from '../native/contract'
import { type LiveRoomCommand, parseCommand } from '../rules/commands'
import type { GoodsSummary } from '../rules/merchanChange'
import { RoomFigures } from './RoomFigures'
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
  /** The open panels. The last one is on top. */
  panels: Panel[]
  chatroom: LiveChatroom | null
  enterprise: Enterprise | null
  /** Goods or a file that the host has pushed. At most one of the two shows. */
  pushedGoods: Omit<GoodsSummary, 'typeCode'> | null
  pushedFile: LiveFileRecord | null
  /** The file whose place the map shows. */
  place: LiveFileRecord | null
  alertData: LiveAlertData | null
  showAlert: boolean
  quality: number
  /** Another screen covers the room. */
  isCovered: boolean
}

export const firstRoomState = (): RoomState => ({
  stage: uprightStage(),
  panels: [],
  chatroom: null,
  enterprise: null,
  pushedGoods: null,
  pushedFile: null,
  place: null,
  alertData: null,
  showAlert: false,
  quality: HIGH_QUALITY,
  isCovered: false,
})

/** The common state of the host's and the viewer's live room: chat, commands, panels and orientation. */
export abstract class LiveRoom<S extends RoomState = RoomState> extends Model<S> {
  abstract readonly chat: RoomChat
  readonly figures: RoomFigures
  private hasLeft = false

  constructor(
    readonly screen: Screen,
    state: S,
  ) {
    super(state)
    this.figures = new RoomFigures(screen, () => this.state.chatroom?.id)
  }

  /** Handles a command of this room, after the part that is the same for host and viewers. */
  protected abstract obey(command: LiveRoomCommand): void
  /** Another screen covers the room, or covers it no longer. */
  protected abstract coverChanged(isCovered: boolean): void

  update(change: Partial<S> | Partial<RoomState>): void {
    this.set(change as Partial<S>)
  }

  /** The screen has mounted. */
  abstract open(): void

  /** The screen has unmounted. */
  close(): void {
    this.hasLeft = true
    this.chat.leave()
    leaveGroup()
    orientation.portrait()
  }

  /** Closes the room and all screens above it. Further calls do nothing. */
  leave = (): void => {
    if (this.hasLeft) return
    this.hasLeft = true
    exitFrom(this.screen.key!)
  }

  setCovered(isCovered: boolean): void {
    if (isCovered === this.state.isCovered) return
    if (isCovered) this.turnUpright()
    this.update({ isCovered })
    this.coverChanged(isCovered)
  }

  netMsgListener({ cmdStr }: { cmdStr: string }): void {
    const command = parseCommand(cmdStr, this.state.chatroom?.id)
    if (!command) return
    if (command.typeCode === 'gift') this.chat.showGift(command)
    if (command.typeCode === 'file') this.update({ pushedFile: command, pushedGoods: null })
    // Without a code the host has withdrawn what he had pushed.
    if (command.typeCode === 'merchandise')
      this.update({ pushedGoods: command.code ? command : null, pushedFile: null })
    this.obey(command)
  }

  /**
   * Handles the removal from the chat room. Reason 0 is an ordinary removal, 1 the end of the chat room; any
   * other means that the account went offline.
   */
  kicked({ chatroomId, aReason }: { chatroomId: unknown; aReason: unknown }): void {
    if (String(chatroomId) !== this.state.chatroom?.id) return
    if (Number(aReason) === 1) return this.dissolved()
    this.chat.enter()
    if (Number(aReason) !== 0) toast('当前账号离线')
  }

  /** The chat room has ended. */
  protected dissolved(): void {}

  isOpen = (panel: Panel): boolean => this.state.panels.includes(panel)

  openPanel = (panel: Panel): void => {
    // The share panel shows above all screens and cannot turn with the room.
    if (panel === 'share') this.turnUpright()
    this.update({ panels: [...this.state.panels.filter(one => one !== panel), panel] })
  }

  closePanel = (panel: Panel): void => this.update({ panels: this.state.panels.filter(one => one !== panel) })

  /** Handles the back key. Returns false when the screen is to close. */
  pressBack(): boolean {
    const panel = this.state.panels.at(-1)
    if (panel) this.closePanel(panel)
    return panel !== undefined || this.staysOnBack()
  }

  /** Whether the back key leaves the screen open when no panel is open. */
  protected staysOnBack(): boolean {
    return false
  }

  showAlert = (alertData: LiveAlertData): void => this.update({ alertData, showAlert: true })
  closeAlert = (): void => this.update({ showAlert: false })

  /** Hides the pushed goods or file. */
  hideCard = (): void => this.update({ pushedGoods: null, pushedFile: null })

  resize = (width: number, height: number): void => {
    const { stage } = this.state
    const [winWidth, winHeight] = stage.isTurned ? [height, width] : [width, height]
    this.update({ stage: { ...stage, winWidth, winHeight } })
  }

  private setStage(isLandscape: boolean, isTurned: boolean) {
    const { winWidth, winHeight, isTurned: wasTurned } = this.state.stage
    const size =
      isTurned === wasTurned ? { winWidth, winHeight } : { winWidth: winHeight, winHeight: winWidth }
    this.update({ stage: { ...size, isLandscape, isTurned } })
  }

  turnToLandscape = async (): Promise<void> => this.setStage(true, !(await orientation.landscape()))

  /** Turns the room back to portrait. */
  turnUpright = (): void => {
    if (!this.state.stage.isLandscape) return
    orientation.portrait()
    this.setStage(false, false)
  }

  turn = (): void => void (this.state.stage.isLandscape ? this.turnUpright() : this.turnToLandscape())

  /** The size of the room in portrait, a parameter of the screens that open over it. */
  get liveWH(): { winWidth: number; winHeight: number } {
    const { winWidth, winHeight } = this.state.stage
    return { winWidth: Math.min(winWidth, winHeight), winHeight: Math.max(winWidth, winHeight) }
  }

  showPlace = (place: LiveFileRecord): void => {
    this.turnUpright()
    this.update({ place, panels: ['map'] })
  }

  openPushedFile = (file: LiveFileRecord): void => openLiveFile(file, this.showPlace, 'PlayVideoView')

  sendToChat = (goods: GoodsEvent): void => {
    this.chat.sendGoods(goods)
    this.closePanel('goods')
  }

  openGoods = (): void => this.openPanel('goods')
}
