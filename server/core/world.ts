import { PushLine } from '../push/line'
import { Clock } from './clock'

/**
 * What the platform knows, in memory. Every feature keeps its own piece, seeded on first use:
 *
 *   const carts = piece(() => new Map<string, CartLine[]>())
 *   carts(world).get(user.id)
 */
export class World {
  /** Lines to the clients' devices; they outlive a reset. */
  readonly line = new PushLine()
  private pieces = new Map<symbol, unknown>()
  private releases = new Set<() => void>()
  readonly clock = new Clock()
  readonly now = this.clock.now
  readonly after = this.clock.after

  piece<T>(key: symbol, seed: (world: World) => T): T {
    if (!this.pieces.has(key)) this.pieces.set(key, seed(this))
    return this.pieces.get(key) as T
  }

  /** Keeps the clean-up of a process for a reset, or for the platform's end. The answer drops it unrun. */
  onEnd(release: () => void): () => void {
    this.releases.add(release)
    return () => void this.releases.delete(release)
  }

  reset(): void {
    for (const release of this.releases) release()
    this.releases.clear()
    this.pieces.clear()
    this.line.forgetStanding()
    this.clock.reset()
  }
}

export interface Piece<T> {
  (world: World): T
  /**
   * Adds a feature's demo data to a piece that another feature keeps. `add` runs right after each seeding,
   * so it may read other pieces, but none whose own seed reads this one.
   */
  alsoSeed(add: (value: T, world: World) => void): void
}

export const piece = <T>(seed: (world: World) => T): Piece<T> => {
  const key = Symbol()
  const additions: ((value: T, world: World) => void)[] = []
  const read = (world: World) => {
    let isNew = false
    const value = world.piece(key, () => {
      isNew = true
      return seed(world)
    })
    if (isNew) for (const add of additions) add(value, world)
    return value
  }
  return Object.assign(read, { alsoSeed: (add: (typeof additions)[number]) => void additions.push(add) })
}
