/** The client's services keep timers for as long as the app runs. The answer stops them, so that Jest can end. */
export const trackTimers = (): (() => void) => {
  const timers: NodeJS.Timeout[] = []
  const tracked =
    (start: (...args: any[]) => NodeJS.Timeout) =>
    (...args: unknown[]) => {
      const timer = start(...args)
      timers.push(timer)
      return timer
    }
  const real = { setTimeout, setInterval }
  Object.assign(globalThis, { setTimeout: tracked(setTimeout), setInterval: tracked(setInterval) })
  return () => {
    Object.assign(globalThis, real)
    for (const timer of timers) clearTimeout(timer)
  }
}
