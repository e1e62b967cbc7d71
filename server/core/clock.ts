interface Timer {
  due: number
  work: () => void
  kind?: string
}

/** Node runs a longer timeout at once. */
const LONGEST_TIMEOUT = 2 ** 31 - 1

/** Holds back every kind of work. */
export const ALL_KINDS = '*'

/** The platform's time, which tests can move, and the work that waits for it. */
export class Clock {
  /** Milliseconds by which the clock has been moved. */
  private shift = 0
  private timers = new Set<Timer>()
  private heldKinds = new Set<string>()
  private timeout?: NodeJS.Timeout

  now = (): number => Date.now() + this.shift

  /**
   * Runs work once when its time has come, with or without a request. Work that stands in for somebody's
   * decision names its `kind`, so that journeys can hold it back. Returns a function that cancels it.
   */
  after = (milliseconds: number, work: () => void, kind?: string): (() => void) => {
    const timer = { due: this.now() + milliseconds, work, kind }
    this.timers.add(timer)
    this.schedule()
    return () => void this.timers.delete(timer)
  }

  /** Moves the clock. Work on the way runs in order and at its own time, and so does the work that it starts. */
  advance(milliseconds: number): void {
    const target = this.shift + milliseconds
    for (let timer = this.next(); timer && timer.due <= Date.now() + target; timer = this.next()) {
      this.shift = Math.max(this.shift, timer.due - Date.now())
      this.timers.delete(timer)
      try {
        timer.work()
      } catch (error) {
        // No request is there to fail, and an uncaught error would end the process.
        console.error('Timed work failed', error)
      }
    }
    this.shift = target
    this.schedule()
  }

  /** Holds back a kind of work, or releases it: what is overdue then runs at once. */
  hold(kind: string, isHeld: boolean): void {
    if (isHeld) this.heldKinds.add(kind)
    else if (kind === ALL_KINDS) this.heldKinds.clear()
    else this.heldKinds.delete(kind)
    this.advance(0)
  }

  reset(): void {
    this.timers.clear()
    this.heldKinds.clear()
    this.shift = 0
    this.schedule()
  }

  private next(): Timer | undefined {
    let first: Timer | undefined
    for (const timer of this.timers) {
      const isHeld = timer.kind && (this.heldKinds.has(timer.kind) || this.heldKinds.has(ALL_KINDS))
      if (!isHeld && (!first || timer.due < first.due)) first = timer
    }
    return first
  }

  private schedule(): void {
    clearTimeout(this.timeout)
    const timer = this.next()
    if (!timer) return
    const wait = Math.min(Math.max(0, timer.due - this.now()), LONGEST_TIMEOUT)
    this.timeout = setTimeout(() => this.advance(0), wait) as unknown as NodeJS.Timeout
    // Waiting work does not keep the process alive.
    this.timeout.unref()
  }
}
