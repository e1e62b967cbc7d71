const PAUSE = 300_000
const WARNINGS = 5

/**
 * Limits the warnings about a poor network: the first comes at once, the next ones after 5, 10, 15 and 20
 * minutes, and then it starts over.
 */
export class PoorNetwork {
  private round = 1
  private isWaiting = false

  constructor(
    private warn: (isFirst: boolean) => void,
    private after: (milliseconds: number, work: () => void) => unknown,
  ) {}

  /** Warns once when the quality is already the lowest, because the warning advises to lower it. */
  report(isLowestQuality: boolean): void {
    if (this.round === 1) {
      this.round = 2
      this.warn(true)
    } else if (!isLowestQuality && !this.isWaiting) {
      this.isWaiting = true
      this.after(PAUSE * (this.round - 1), () => {
        this.round = (this.round % WARNINGS) + 1
        this.isWaiting = false
        this.warn(false)
      })
    }
  }
}
