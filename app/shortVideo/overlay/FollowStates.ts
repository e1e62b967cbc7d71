import { createContext } from 'react'
import { newsCalls } from '../../core/calls/news'
import { collectApi } from '../../core/favourites'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'

const { storeFavoritesCount } = service(newsCalls)

/** Which enterprises the user follows. All videos of an enterprise share the state. */
export class FollowStates {
  private followed = new Map<string, boolean>()
  /** The latest request about each enterprise. The answer to an earlier one is dropped. */
  private questions = new Map<string, unknown>()
  private adding = new Set<string>()
  private watchers = new Map<() => void, string>()

  isFollowed(code: string): boolean {
    return this.followed.get(code) ?? false
  }

  watch(code: string, onChange: () => void): () => void {
    this.watchers.set(onChange, code)
    this.ask(code)
    return () => void this.watchers.delete(onChange)
  }

  /**
   * Loads the states again: at once for the visible enterprises, and later for the others when they become
   * visible.
   */
  refresh = (): void => {
    this.questions.clear()
    for (const code of this.watchers.values()) this.ask(code)
  }

  async follow(code: string): Promise<void> {
    if (!d.user) return openView('Login', { notSwitchClient: true })
    if (this.isFollowed(code) || this.adding.has(code)) return
    this.adding.add(code)
    const { success } = await collectApi.addToMyCollect({ contentCode: code, type: 'company' })
    this.adding.delete(code)
    if (!success) return
    this.questions.set(code, null)
    this.set(code, true)
    toast('收藏成功')
  }

  private async ask(code: string) {
    if (!code || this.questions.has(code)) return
    if (!d.user) return this.set(code, false)
    const question = storeFavoritesCount(code)
    this.questions.set(code, question)
    const { success, data } = await question
    if (this.questions.get(code) !== question) return
    if (success) this.set(code, data >= 1)
    else this.questions.delete(code)
  }

  private set(code: string, isFollowed: boolean) {
    this.followed.set(code, isFollowed)
    for (const onChange of this.watchers.keys()) onChange()
  }
}

export const FollowContext = createContext(new FollowStates())
