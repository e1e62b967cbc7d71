import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { recordingApi } from '../api'
import { firstValues } from '../rules/roomTitles'
import { type Draft, isComplete, StartLock, saveRoom } from './roomDraft'

export interface LiveInfoParams {
  /** A room, a recording (with `file_id`) or a pre-broadcast (with `beginTime`). */
  data: Partial<LiveChatroom> & { beginTime?: number; file_id?: string }
  /** The enterprise whose name and picture are the defaults. With it the host's room opens after saving. */
  infodata?: Enterprise | null
  chatroomId?: string
  /** `editor` from inside the host's room, `new` and `check` for a pre-broadcast, else `save`. */
  typePage?: 'editor' | 'save' | 'new' | 'check'
}

interface State extends Draft {
  /** Epoch seconds of the announced beginning. */
  beginTime: number
  status: 'content' | 'loading'
  /** The record as the platform has it, and the title and cover that the form began with. */
  data: LiveInfoParams['data']
  first: ReturnType<typeof firstValues>
}

const TOO_EARLY = '开播时间必须大于当前时间'
const now = () => Math.floor(Date.now() / 1000)

/** The state of the form for the title, cover and time of a room, a recording or a pre-broadcast. */
export class RoomInfo extends Model<State> {
  readonly isPrecast: boolean
  private lock: StartLock

  constructor(
    private screen: Screen,
    private params: LiveInfoParams,
    /** Answers the opener and closes the screen. */
    private reply: (answer: 'saved') => void,
  ) {
    const { data, infodata: enterprise, typePage } = params
    const first = firstValues(data, enterprise)
    const { title, cover } = first
    super({ title, cover, beginTime: data.beginTime ?? now(), status: 'content', data, first })
    this.isPrecast = typePage === 'new' || typePage === 'check'
    this.lock = new StartLock(screen, room => this.set({ data: room }))
  }

  pickTime = (time: Date): void => {
    if (time.getTime() <= Date.now()) toast(TOO_EARLY)
    else this.set({ beginTime: Math.floor(time.getTime() / 1000) })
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
      ? recordingApi.recordingPrecastUpdate({ title, beginTime, bgUrl, id })
      : recordingApi.recordingPrecastInsert({ title, beginTime, bgUrl, chatroomId }))
    toast(success ? '保存成功' : message)
    if (success) this.reply('saved')
  }

  private async saveRecording(fileId: string) {
    const { title, cover } = this.state
    const { success, message } = await recordingApi.recordingHistoryUpdateFile(fileId, title, cover)
    if (!success) toast(message)
    return success
  }

  private async saveTitleAndCover() {
    const { title, cover, data, first } = this.state
    const { id, file_id } = data
    if (id && (title !== first.title || cover !== first.cover)) {
      if (!(await (file_id ? this.saveRecording(file_id) : saveRoom(id, this.state, first)))) return
      if (file_id || this.params.typePage === 'editor') return this.reply('saved')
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
