/** At the latest after this many milliseconds the work is done all the same. */
const PATIENCE = 1000

/** Does what nobody waits for once there is nothing else to do. Some browsers cannot tell when that is. */
export const whenIdle = (work: () => void): void => {
  if (typeof requestIdleCallback !== 'function') return void setTimeout(work)
  let isBegun = false
  const begin = () => {
    if (isBegun) return
    isBegun = true
    work()
  }
  requestIdleCallback(begin)
  // React Native adds ten seconds to the `timeout` of its idle callbacks.
  setTimeout(begin, PATIENCE)
}
