import { HOUR } from '../../app/core/utils/dates'
import { refuse } from './refusal'
import type { World } from './world'

const MOST = 5
const LOCKED = 3 * HOUR

interface Wrong {
  count: number
  /** The last of them, and when it came. */
  text: string
  time: number
}

/** Counts the wrong passwords that each person enters. After too many he is locked out for three hours. */
export class Tries {
  private wrong = new Map<string, Wrong>()

  private of(world: World, who: string) {
    const known = this.wrong.get(who)
    return known && world.now() - known.time < LOCKED ? known : undefined
  }

  isLocked(world: World, who: string): boolean {
    return (this.of(world, who)?.count ?? 0) >= MOST
  }

  /** `text` is given where clients repeat a password by themselves: the same again is no new guess. */
  countWrong(world: World, who: string, text = ''): void {
    const { count = 0, text: last = '' } = this.of(world, who) ?? {}
    if (!text || text !== last) this.wrong.set(who, { count: count + 1, text, time: world.now() })
  }

  /** Whether a guess is right. Whoever is locked out is refused without an answer. */
  judge(world: World, who: string, isRight: () => boolean, [message, code]: [string, string]): boolean {
    if (this.isLocked(world, who)) return refuse(message, code)
    const right = isRight()
    if (right) this.forget(who)
    else this.countWrong(world, who)
    return right
  }

  /** After the right password, or for a new one. */
  forget(who: string): void {
    this.wrong.delete(who)
  }

  clear(): void {
    this.wrong.clear()
  }
}
