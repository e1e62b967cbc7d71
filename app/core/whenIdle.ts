/** At the latest after this many milliseconds the work is done all the same. */
const PATIENCE = 1000

/** Does what nobody waits for once there is nothing else to do. Some browsers cannot tell when that is. */
export const whenIdle = (work: () => void): void => {
  if (typeof requestIdleCallback === 'function') requestIdleCallback(work, { timeout: PATIENCE })
  else setTimeout(work)
}
