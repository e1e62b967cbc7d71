import { AppState } from 'react-native'
import { isLost } from '../../core/answer'
import { personalBusinessCardDetails } from '../../core/messenger/groupEntry'
import { radarCollect } from '../../core/radar'
import { openView } from '../../core/routing/open'
import { storage } from '../../core/storage'
import { toast } from '../../core/toast'
import type { LiveChatroom } from '../../core/types/live'
import { countChange } from '../../core/writes'
import { liveApi, storeApi } from '../api'
import { LOW_QUALITY, PLAY_STATUS } from '../native/contract'
import type { AudienceRoom } from './audienceRoom'

const LEAD_ON_DELAY = 1000
const SECOND_TRY_DELAY = 1000

const savedPosition = (key: string) => storage.get(key).then(text => Math.floor(Number(text)) || 0)

/** Plays the stream or the recording of the viewer's room. */
export class Playback {
  /** A request for the stream's address is running. */
  isAsking = false
  private position?: { key: string; seconds: number }
  /** What plays has ended by itself, or could not be asked for: the viewer's network may have failed. */
  private hasBrokenOff = false
  private cancelLeadOn?: () => void

  constructor(private viewer: AudienceRoom) {}

  async choose(room: LiveChatroom): Promise<void> {
    const { viewer } = this
    const { recordingUrl } = room
    if (!recordingUrl) return this.playStream(room, true)
    const key = recordingUrl + room.id
    if (key !== this.position?.key) {
      this.stop()
      const startAt = await viewer.ofThisRoom(savedPosition(key), 'play')
      if (startAt === null) return
      this.position = { key, seconds: startAt }
      viewer.update({ showing: { recordingUrl, startAt } })
    }
    viewer.settle()
  }

  private pullUrl({ id }: LiveChatroom) {
    const { viewer } = this
    const isHigh = viewer.state.quality !== LOW_QUALITY
    return viewer.ofThisRoom(liveApi.ImGetPullUrl(id, 'HTTP_FLV', isHigh, viewer.password), 'play')
  }

  /** Asks once more when the answer is lost: a phone that has just woken up may not have its network yet. */
  private async askTwice(room: LiveChatroom) {
    const { viewer } = this
    const answer = await this.pullUrl(room)
    if (!answer || !isLost(answer)) return answer
    const pause = new Promise<true>(done => viewer.screen.after(SECOND_TRY_DELAY, () => done(true)))
    return (await viewer.ofThisRoom(pause, 'play')) && this.pullUrl(room)
  }

  private async playStream(room: LiveChatroom, leadsOn: boolean) {
    this.isAsking = true
    const answer = await this.askTwice(room)
    this.isAsking = false
    if (!answer) return
    if (answer.success && answer.data) this.startPlay(answer.data)
    else if (isLost(answer)) this.breakOff()
    else this.showEnd()
    if (!answer.success) toast(answer.message)
    else if (!answer.data && leadsOn) this.cancelLeadOn = this.viewer.screen.after(LEAD_ON_DELAY, this.leadOn)
    this.viewer.settle()
  }

  private startPlay(url: string) {
    this.stop()
    const isUnseen = this.viewer.state.isCovered || AppState.currentState === 'background'
    this.viewer.update({ showing: isUnseen ? 'resting' : { url } })
  }

  private get isStreaming() {
    const { showing } = this.viewer.state
    return typeof showing === 'object' && 'url' in showing
  }

  /** Asks for the stream anew, as in another quality. After a failure all stays as it is. */
  async reload(): Promise<void> {
    const room = this.viewer.state.chatroom
    const answer = room && (await this.pullUrl(room))
    if (answer?.success && answer.data) this.startPlay(answer.data)
  }

  /** The live module cannot be muted, so the stream rests while another screen or app covers the room. */
  coverChanged(isCovered: boolean): void {
    const { chatroom, showing } = this.viewer.state
    if (isCovered && this.isStreaming) this.viewer.update({ showing: 'resting' })
    else if (!isCovered && chatroom && showing === 'resting') this.playStream(chatroom, false)
  }

  onPlayEvent = ({ status }: { status: number }): void => {
    if (Number(status) !== PLAY_STATUS.ended || !this.isStreaming) return
    // A room that its host has just locked goes on behind its password.
    if (this.viewer.awaitsReread) this.viewer.update({ showing: 'nothing' })
    else this.breakOff()
  }

  /** Ends what plays until the network is back. */
  breakOff = (): void => {
    this.showEnd()
    this.hasBrokenOff = true
  }

  /** The network is back, and with it perhaps the stream or the recording. */
  onNetworkBack(): void {
    if (!this.hasBrokenOff) return
    const { chatroom } = this.viewer.state
    if (!chatroom) this.viewer.readRoom()
    else if (chatroom.recordingUrl) this.choose(chatroom)
    else this.reload()
  }

  onProgress = (seconds: number): void => {
    if (this.position) this.position.seconds = seconds
  }

  showEnd = (): void => {
    this.stop()
    // The lists that led here still show the room as on air.
    countChange()
    this.viewer.update({ showing: 'ended', panels: [] })
  }

  /** Stops the playback and saves the position of a recording for the next visit. */
  stop(): void {
    this.cancelLeadOn?.()
    this.hasBrokenOff = false
    if (this.position) storage.setItem(this.position.key, String(this.position.seconds))
    this.position = undefined
  }

  close(): void {
    if (this.position) radarCollect.routingRecordRemove()
    this.stop()
  }

  /** Leaves a room without a stream for the enterprise's home, or for the business card of a one-person enterprise. */
  private leadOn = async () => {
    const { viewer } = this
    const { code, enterprise, chatroom } = viewer.state
    const userId = chatroom!.owner
    if (!viewer.screen.isOnTop) return
    if (enterprise?.merchantType !== '365') {
      const options = {
        userId,
        code,
        isLiveEnd: true,
        liveWH: viewer.liveWH,
        goBackKey: viewer.screen.key,
      }
      return openView('GuideRealEstate', options)
    }
    const card = await viewer.ofThisRoom(storeApi.merchantClerkGetClerkInfo(userId, code), 'card')
    if (card?.success && viewer.screen.isOnTop) personalBusinessCardDetails({ id: card.data.id })
  }
}
