import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { liveApi, storeApi } from '../api'
import { firstValues, NO_TITLE, roomTitle } from '../rules/roomTitles'
import { type Draft, StartLock, saveRoom } from './roomDraft'

interface State {
  status: 'init' | 'loading' | 'content'
  room: LiveChatroom | null
  enterprise: Enterprise | null
  draft: Draft
  /** The text in the title field. While it is empty, `draft` has the title that stood there before the deleting. */
  typed: string
}

/** The state of the screen on which the host prepares his room. */
export class RoomPreparation extends Model<State> {
  private lock: StartLock
  /** The last title to which something was typed, and not only deleted from. */
  private lastTitle = ''

  constructor(private screen: Screen) {
    super({ status: 'init', room: null, enterprise: null, draft: { title: '', cover: '' }, typed: '' })
    this.lock = new StartLock(screen, room => this.take(room))
  }

  load = async (): Promise<void> => {
    const merchantCode = d.user?.merchantCode
    const enterprise = merchantCode ? await storeApi.merchantInfo(merchantCode) : null
    const request = { name: enterprise?.data?.name, description: NO_TITLE, maxusers: 5000, merchantCode }
    const room = enterprise?.success ? await this.ownRoom(JSON.stringify(request)) : null
    if (room?.success && room.data) {
      this.set({ enterprise: enterprise!.data })
      this.take(room.data)
    } else toast((room ?? enterprise)?.message)
    this.set({ status: 'content' })
  }

  /** Creates the enterprise's room. The answer may lack it, and then a second call loads it. */
  private async ownRoom(request: string) {
    const made = await liveApi.ImCreateChatroom(request)
    return made.success && !made.data ? liveApi.ImChatroomInfo(d.user!.id) : made
  }

  /**
   * Shows a loaded room. What the host has typed stays, unless the room's own title or cover has changed
   * meanwhile.
   */
  private take(room: LiveChatroom) {
    const { room: former, enterprise } = this.state
    const { title, cover } = firstValues(room, enterprise)
    const before = former && firstValues(former, enterprise)
    if (before?.title === title && before.cover === cover) this.set({ room })
    else {
      this.lastTitle = title
      this.set({ room, draft: { title, cover }, typed: title })
    }
  }

  type = (typed: string): void => {
    const isDeleting = this.state.typed.includes(typed)
    if (!isDeleting && typed.trim()) this.lastTitle = typed
    this.set({ typed, draft: { ...this.state.draft, title: typed.trim() ? typed : this.lastTitle } })
  }

  setCover = (cover: string): void => this.set({ draft: { ...this.state.draft, cover } })

  start = async (): Promise<void> => {
    const { room, enterprise, draft } = this.state
    if (!this.lock.isFree()) return
    this.set({ status: 'loading' })
    const first = firstValues(room!, enterprise)
    // Viewers of a room without a title see the whole name of its enterprise, also where the form offers the short one.
    if (first.title === enterprise?.shortName) first.title = roomTitle(room, enterprise)
    const isSaved = await this.screen.latest(saveRoom(room!.id, draft, first))
    this.set({ status: 'content' })
    if (isSaved) this.openHostRoom({ ...room!, description: draft.title })
  }

  /** Opens the room with its last title and cover. */
  skip = (): void => {
    if (this.lock.isFree()) this.openHostRoom(this.state.room!)
  }

  private openHostRoom(data: LiveChatroom) {
    openView('LivePushRoomView', {
      data,
      infodata: this.state.enterprise!,
      goBackKey: this.screen.key,
      onClosed: wasOnAir => this.lock.roomClosed(data, wasOnAir),
    })
  }
}
