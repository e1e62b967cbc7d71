import { useState, useSyncExternalStore } from 'react'

/**
 * State with its operations, outside of React. After an `await`, and in timers and listeners, `state` is always
 * the present one. A component draws it with `useModel`.
 */
export class Model<S extends object> {
  private listeners = new Set<() => void>()

  constructor(public state: S) {}

  set(change: Partial<S>): void {
    this.state = { ...this.state, ...change }
    for (const listener of [...this.listeners]) listener()
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  getState = (): S => this.state
}

type StateOf<M> = M extends Model<infer S> ? S : never

/**
 * The present state of a model, and the model itself for its operations:
 * `const [{ paused }, player] = useModel(() => new Player(url))`. A function makes the component's own model.
 */
export const useModel = <M extends Model<any>>(model: M | (() => M)): [StateOf<M>, M] => {
  const [own] = useState(() => (typeof model === 'function' ? model() : null))
  const used = typeof model === 'function' ? own! : model
  return [useSyncExternalStore(used.subscribe, used.getState), used]
}
