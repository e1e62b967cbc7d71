import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { EpochSeconds } from '../../core/types/basics'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { epochSeconds } from '../../core/utils/dates'
import { Edits } from '../../core/utils/edits'
import { findInPages } from '../../core/wholeList'
import { recordingApi } from '../api'
import { firstValues } from '../rules/roomTitles'
import { type Draft, isComplete, StartLock, saveRoom } from './roomDraft'

export interface LiveInfoParams {
  /** A room, a recording (with `file_id`) or a pre-broadcast (with `beginTime`). */
  data: Partial<LiveChatroom> & { beginTime?: EpochSeconds; file_id?: string }
  /** The enterprise whose name and picture are the defaults. With it the host's room opens after saving. */
  infodata?: Enterprise | null
  chatroomId?: string
  /** `editor` from inside the host's room, `new` and `check` for a pre-broadcast, else `save`. */
  typePage?: 'editor' | 'save' | 'new' | 'check'
}

interface State extends Draft {
  /** When the broadcast is announced to begin. */
  beginTime: EpochSeconds
  status: 'content' | 'loading'
  /** The record as the platform has it, and the title and cover that the form began with. */
  data: LiveInfoParams['data']
  first: ReturnType<typeof firstValues>
}

const TOO_EARLY = '开播时间必须大于当前时间'
const now = () => epochSeconds(Date.now())

const entriesOf = (data: LiveInfoParams['data'], enterprise?: Enterprise | null) => {
  const { title, cover } = firstValues(data, enterprise)
  return { title, cover, beginTime: data.beginTime ?? now() }
}

/** The state of the form for the title, cover and time of a room, a recording or a pre-broadcast. */
export class RoomInfo extends Model<State> {
  readonly isPrecast: boolean
  private edits: Edits<ReturnType<typeof entriesOf>>
  private lock: StartLock

  constructor(
    private screen: Screen,
    private params: LiveInfoParams,
    /** Answers the opener and closes the screen. */
    private reply: (answer: { title: string }) => void,
  ) {
    const { data, infodata: enterprise, typePage } = params
    const entries = entriesOf(data, enterprise)
    super({ ...entries, status: 'content', data, first: firstValues(data, enterprise) })
    this.edits = new Edits(entries)
    this.isPrecast = typePage === 'new' || typePage === 'check'
    this.lock = new StartLock(screen, room => this.set({ data: room }))
  }

  pickTime = (time: Date): void => {
    if (time.getTime() <= Date.now()) toast(TOO_EARLY)
    else this.set({ beginTime: epochSeconds(time.getTime()) })
  }

  save = async (): Promise<void> => {
    if (!isComplete(this.state)) return
    this.set({ status: 'loading' })
    await (this.isPrecast ? this.savePrecast() : this.saveTitleAndCover())
    this.set({ status: 'content' })
  }

  private async savePrecast() {
    const { title, cover: bgUrl, beginTime, data } = this.state
    const { chatroomId } = this.params
    const { id } = data
    if (beginTime <= now()) return toast(TOO_EARLY)
    if (!chatroomId) return
    const { success, message } = await (id
      ? this.updatePrecast(chatroomId, id)
      : recordingApi.recordingPrecastInsert({ title, beginTime, bgUrl, chatroomId }))
    toast(success ? '保存成功' : message)
    if (success) this.reply({ title })
  }

  /** The user's changes, over a record as it is now. */
  private over(fresh?: LiveInfoParams['data']) {
    const { title, cover, beginTime } = this.state
    const typed = { title, cover, beginTime }
    return fresh ? this.edits.over(typed, entriesOf(fresh, this.params.infodata)) : typed
  }

  private async updatePrecast(chatroomId: string, id: string) {
    const fresh = await findInPages(
      index => recordingApi.recordingPrecastPage(index, 50, chatroomId, undefined),
      precast => precast.id === id,
    )
    if (!fresh.success) return fresh
    const { title, cover: bgUrl, beginTime } = this.over(fresh.data)
    return recordingApi.recordingPrecastUpdate({ title, beginTime, bgUrl, id })
  }

  private async updateRecording(chatroomId: string, fileId: string) {
    const fresh = await findInPages(
      index => recordingApi.recordingHistoryPage(index, 50, chatroomId, undefined),
      file => file.file_id === fileId,
    )
    if (!fresh.success) return fresh
    const file = fresh.data
    const { title, cover } = this.over(file && { description: file.file_name, bgUrl: file.file_bg })
    return recordingApi.recordingHistoryUpdateFile({ fileId, fileName: title, fileBg: cover })
  }

  private async saveRecording(chatroomId: string, fileId: string) {
    const { success, message } = await this.updateRecording(chatroomId, fileId)
    if (!success) toast(message)
    return success
  }

  private async saveTitleAndCover() {
    const { title, cover, data, first } = this.state
    const { id, file_id } = data
    if (id && (title !== first.title || cover !== first.cover)) {
      if (!(await (file_id ? this.saveRecording(id, file_id) : saveRoom(id, this.state, first)))) return
      if (file_id || this.params.typePage === 'editor') return this.reply({ title })
      this.set({ first: { ...first, title, cover }, data: { ...this.state.data, description: title } })
    }
    this.goOnAir()
  }

  private goOnAir() {
    const { infodata: enterprise } = this.params
    const data = this.state.data as LiveChatroom
    if (this.screen.isGone || !enterprise || !data.id || !this.lock.isFree()) return
    openView('LivePushRoomView', {
      data,
      infodata: enterprise,
      goBackKey: this.screen.key,
      onClosed: wasOnAir => this.lock.roomClosed(data, wasOnAir),
    })
  }
}
