import { useSyncExternalStore } from 'react'

/** A value that the module's commands set and its views draw. */
export const watched = <T>(value: T) => {
  const watchers = new Set<() => void>()
  const watch = (changed: () => void) => {
    watchers.add(changed)
    return () => watchers.delete(changed)
  }
  return {
    set(next: T) {
      value = next
      for (const changed of watchers) changed()
    },
    useValue: () => useSyncExternalStore(watch, () => value),
  }
}
