import { useCallback, useInsertionEffect, useRef } from 'react'

/**
 * A function for effects, timers and listeners that always sees the present props and state, and stays the same
 * one. It takes the place of React's hook of this name, which keeps the first props inside a `memo` component.
 */
export const useEffectEvent = <Args extends unknown[], Out>(
  work: (...args: Args) => Out,
): ((...args: Args) => Out) => {
  const latest = useRef(work)
  // These effects run before all others, so each of those finds the new function.
  useInsertionEffect(() => {
    latest.current = work
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}
