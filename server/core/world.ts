import { PushLine } from '../push/line'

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
  /** Milliseconds by which the control door has moved the clock. */
  shift = 0

  now = (): number => Date.now() + this.shift

  piece<T>(key: symbol, seed: (world: World) => T): T {
    if (!this.pieces.has(key)) this.pieces.set(key, seed(this))
    return this.pieces.get(key) as T
  }

  reset(): void {
    this.pieces.clear()
    this.shift = 0
  }
}

export const piece = <T>(seed: (world: World) => T): ((world: World) => T) => {
  const key = Symbol()
  return world => world.piece(key, seed)
}
