import type { Answer } from '../../core/call'

interface Change {
  wanted: number
  /** The number that the platform has confirmed. */
  known: number
}

/**
 * Tells the platform new numbers of pieces. Of each line one change is under way at a time, and only the
 * latest number follows it; after a refusal the line is back at what the platform has.
 */
export class NumberChanges {
  private open = new Map<string, Change>()
  private work: Promise<unknown> = Promise.resolve()
  private refusals = 0
  /** How many numbers the user has changed so far. */
  count = 0

  constructor(
    private send: (change: { cartCode: string; num: number }) => Promise<Answer<null>>,
    private onRefused: (code: string, num: number, message: string) => void,
  ) {}

  change(code: string, known: number, wanted: number): void {
    this.count++
    const running = this.open.get(code)
    if (running) {
      running.wanted = wanted
      return
    }
    const change = { wanted, known }
    this.open.set(code, change)
    this.work = Promise.all([this.work, this.run(code, change)])
  }

  private async run(code: string, change: Change) {
    while (change.wanted !== change.known) {
      const num = change.wanted
      const { success, message } = await this.send({ cartCode: code, num })
      if (success) change.known = num
      else {
        this.refusals += 1
        this.onRefused(code, change.known, message)
        break
      }
    }
    this.open.delete(code)
  }

  /** Waits until all changes are answered; tells whether none of them was refused meanwhile. */
  async settled(): Promise<boolean> {
    const before = this.refusals
    while (this.open.size) await this.work
    return this.refusals === before
  }
}
