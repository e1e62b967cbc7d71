export interface Comment {
  userId?: string | null
  title: string
  id: number
  messageType?: string
}

export interface FlyingComment extends Comment {
  indexOfLine: number
}

/** Milliseconds that a comment takes to cross the screen. */
export const timeSpeed = 20_000
/** Milliseconds that each character of a comment keeps its lane occupied. */
const timePerFont = timeSpeed / 35
const EMPTY_LENGTH = 10

export const nextBarrageId = (id: number): number => (id >= 100_000 ? 0 : id + 1)

/** Decides when and in which lane comments start. */
export class BarrageLanes {
  flying: readonly FlyingComment[] = []
  private waiting: Comment[] = []
  private takenUntil: number[] = []

  constructor(private numberOfLines: number) {}

  add(comment: Comment): void {
    this.waiting.push(comment)
  }

  /** Starts the next waiting comment if a lane is free. Returns whether one has started. */
  tick(now: number): boolean {
    const lanes = Array.from({ length: this.numberOfLines }, (_, lane) => lane)
    const indexOfLine = lanes.find(lane => now > (this.takenUntil[lane] ?? -1))
    if (indexOfLine === undefined || !this.waiting.length) return false
    const comment = this.waiting.shift()!
    const title = this.flying.some(one => one.title === comment.title) ? '' : comment.title
    this.flying = [...this.flying, { ...comment, title, indexOfLine }]
    this.takenUntil[indexOfLine] = now + (title.length || EMPTY_LENGTH) * timePerFont
    return true
  }

  land(id: number): void {
    this.flying = this.flying.filter(one => one.id !== id)
  }

  clear(): void {
    this.flying = []
    this.waiting = []
    this.takenUntil = []
  }
}
