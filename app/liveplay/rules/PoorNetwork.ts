const PAUSE = 300_000
const WARNINGS = 5

/** Spaces the warnings of a poor network: one at once, then after 5, 10, 15 and 20 minutes, and from the start. */
export class PoorNetwork {
  private round = 1
  private isWaiting = false

  constructor(
    private warn: (isFirst: boolean) => void,
    private after: (milliseconds: number, work: () => void) => unknown,
  ) {}

  /** At the lowest quality the advice to lower it is not repeated. */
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
