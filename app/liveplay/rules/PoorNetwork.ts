const PAUSE = 300_000
const WARNINGS = 5

/** Spaces the warnings of a poor network: one at once, then after 5, 10, 15 and 20 minutes, and from the start. */
export class PoorNetwork {
  private resolutionRecord = 1
  private resolutionState = false

  constructor(
    private warn: (isFirst: boolean) => void,
    private after: (milliseconds: number, work: () => void) => unknown,
  ) {}

  /** At the lowest quality the advice to lower it is not repeated. */
  report(isLowestQuality: boolean): void {
    if (this.resolutionRecord === 1) {
      this.resolutionRecord = 2
      this.warn(true)
    } else if (!isLowestQuality && !this.resolutionState) {
      this.resolutionState = true
      this.after(PAUSE * (this.resolutionRecord - 1), () => {
        this.resolutionRecord = (this.resolutionRecord % WARNINGS) + 1
        this.resolutionState = false
        this.warn(false)
      })
    }
  }
}
