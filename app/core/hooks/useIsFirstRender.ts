import { useEffect, useState } from 'react'

/**
 * True in a component's first render only; the second one follows at once. What may show a moment later than the rest
 * of a screen waits for it, so that the first content comes sooner. Keep its place free, or the screen jumps.
 */
export const useIsFirstRender = (): boolean => {
  const [isFirst, setFirst] = useState(true)
  // No transition or deferred value: those would wait until the answers of all requests have been rendered.
  useEffect(() => setFirst(false), [])
  return isFirst
}
