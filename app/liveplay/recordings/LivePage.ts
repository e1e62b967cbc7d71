import type { MerchantStatus } from '../../core/calls/merchants'
import { collectApi } from '../../core/favourites'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { d } from '../../core/state'
import { storage } from '../../core/storage'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LivePrecast, LiveRecordingFile } from '../../core/types/live'
import { AlertDialog } from '../../core/utils/alerts'
import { DAY, MINUTE } from '../../core/utils/dates'
import { staffRole } from '../../core/utils/staffRole'
import { Pager } from '../../large_list/Pager'
import { loadedOf } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { recordingApi, storeApi } from '../api'
import { WRONG_PASSWORD } from '../calls'
import { jsToJava } from '../native/liveModule'
import type { LiveDetailsParams } from './params'

interface State {
  status: 'init' | 'content' | 'error'
  data: Enterprise | null
  /** The user's role in the enterprise, or -1. */
  role: number
  liveStatus: MerchantStatus | null
  precast: LivePrecast | null
  paging: Paging<LiveRecordingFile>
}

/** The state of an enterprise's live page: its room, its next pre-broadcast and its recordings. */
export class LivePage extends Model<State> {
  pager = new Pager<LiveRecordingFile>(
    async index => {
      const answer = this.chatroomId
        ? await recordingApi.recordingHistoryPage(index, 20, this.chatroomId, this.params.password)
        : null
      if (answer?.success) return loadedOf(answer)
      return !answer || answer.resultCode === WRONG_PASSWORD ? { rows: [], last: true } : null
    },
    paging => this.set({ paging }),
  )
  private chatroomId?: string
  /** The room below this page broadcasts or plays. */
  private isOpenerOnAir: boolean
  private cancelBeginning?: () => void

  constructor(
    private screen: Screen,
    private params: LiveDetailsParams,
  ) {
    super({ status: 'init', data: null, role: -1, liveStatus: null, precast: null, paging: begin() })
    this.chatroomId = params.chatroomId
    this.isOpenerOnAir = params.beginToLivePlay === 1
  }

  private loadHome = () => storeApi.merchantInfoEvent({ merchantCode: this.params.code, userId: d.user?.id })

  renewEnterprise = async (): Promise<void> => {
    const home = await this.screen.latest(this.loadHome(), 'enterprise')
    if (home?.success && home.data.merchant) this.set({ data: home.data.merchant })
  }

  load = async (): Promise<void> => {
    const { code } = this.params
    const [home, live] = await Promise.all([this.loadHome(), storeApi.merchantStatus(code)])
    // A failed pull leaves what shows.
    if (!home.success && this.state.data) return toast(home.message)
    if (!home.success || !home.data.merchant) return this.set({ status: 'error' })
    const { merchant, role } = home.data
    storage.setItem(`merchant${code}`, JSON.stringify(merchant))
    this.set({
      status: 'content',
      data: merchant,
      role: staffRole(role),
      liveStatus: live.success ? live.data : null,
    })
    this.chatroomId ??= merchant.chatroomId ?? undefined
    this.pager.refresh()
    this.loadPrecast()
  }

  /** Loads the next announced broadcast, and once more when it begins. */
  private async loadPrecast() {
    this.cancelBeginning?.()
    const next = this.chatroomId ? await recordingApi.recordingPrecastNext(this.chatroomId) : null
    if (!next?.success || this.screen.isGone) return
    this.set({ precast: next.data })
    if (!next.data) return
    const wait = next.data.beginTime * 1000 - Date.now()
    this.cancelBeginning = this.screen.after(Math.min(Math.max(wait, MINUTE), DAY), this.broadcastBegins)
  }

  private broadcastBegins = async () => {
    const live = await storeApi.merchantStatus(this.params.code)
    if (live.success) this.set({ liveStatus: live.data })
    this.loadPrecast()
  }

  collect = async (): Promise<void> => {
    const data = this.state.data!
    const change = data.isFavorites ? collectApi.cancelCollect : collectApi.addToMyCollect
    const request = change({ type: 'company', contentCode: this.params.code })
    const answer = await this.screen.latest(request, 'enterprise')
    if (answer?.success) this.set({ data: { ...data, isFavorites: data.isFavorites ? 0 : 1 } })
  }

  openHome = (): void => {
    const { merchantData, userId, liveWH, code } = this.params
    if (!merchantData || merchantData.merchantType === '365') return
    this.isOpenerOnAir = false
    touchRouterWechat(code, 'home', {
      userId,
      code,
      isLiveStatus: true,
      liveWH,
      goBackKey: this.screen.key,
      scene: 'live',
      sceneDT: code,
    })
  }

  enterRoom = (): void => {
    if (this.params.isLiveStatus) this.screen.exitView()
    else QueryEnterpriseLiveBroadcastList({ ...this.state.data, ...this.state.liveStatus })
  }

  watch({ video_url: uri, file_name: titleStr }: LiveRecordingFile): void {
    const play = () => openView('PlayVideoView', { source: { uri, titleStr } })
    if (!this.isOpenerOnAir) return play()
    const isHost = this.params.liveType === 'push'
    const question = `当前正在${isHost ? '' : '观看'}直播中，前往观看录播视频会关闭当前直播，是否前往`
    const goOn = () => {
      this.isOpenerOnAir = false
      jsToJava(isHost ? 'stopPush' : 'stopPlay', { bool: true })
      this.params.onRecordingsEvent?.({ type: 'down' })
      if (isHost) this.set({ liveStatus: null })
      play()
    }
    AlertDialog('提示', question, goOn, null, '前往')
  }
}
