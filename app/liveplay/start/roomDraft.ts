import type { Screen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import type { LiveChatroom } from '../../core/types/live'
import { liveApi } from '../api'
import { UNLIMITED } from '../rules/timeTexts'

/** The title and cover that the host is editing. */
export interface Draft {
  title: string
  cover: string
}

/** Whether a draft has a title and a cover. A toast says what is missing. */
export const isComplete = ({ title, cover }: Draft): boolean => {
  if (!title.trim()) toast('直播标题不能为空')
  else if (!cover) toast('直播间封面不能为空')
  return Boolean(title.trim() && cover)
}

/** Saves the changed title and cover. Returns false if the platform refuses, and shows its message. */
export const saveRoom = async (chatroomId: string, draft: Draft, first: Draft): Promise<boolean> => {
  const description = draft.title === first.title ? undefined : draft.title
  const bgUrl = draft.cover === first.cover ? undefined : draft.cover
  if (description === undefined && bgUrl === undefined) return true
  const { success, message } = await liveApi.updateChatroomInfo({ chatroomId, description, bgUrl })
  if (!success) toast(message)
  return success
}

/** Keeps the host from starting again until the minutes of his last broadcast have been counted. */
export class StartLock {
  private isLocked = false
  private cancel?: () => void

  constructor(
    private screen: Screen,
    private onRoom: (room: LiveChatroom) => void,
  ) {}

  /** Whether a broadcast may start. A toast explains why not. */
  isFree(): boolean {
    if (this.isLocked) toast('需要等待5秒才能再次开启直播，请稍后重试')
    return !this.isLocked
  }

  /** Locks the start after a broadcast, until the room has been loaded again. */
  roomClosed({ owner, timePack }: LiveChatroom, wasOnAir: boolean): void {
    this.isLocked = wasOnAir && timePack !== UNLIMITED
    this.cancel?.()
    this.cancel = this.screen.after(this.isLocked ? 5000 : 0, async () => {
      const answer = await this.screen.latest(liveApi.ImChatroomInfo(owner, undefined), 'lock')
      this.isLocked = false
      if (answer?.success && answer.data) this.onRoom(answer.data)
    })
  }
}
