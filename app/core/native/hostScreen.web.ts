import type { DisplayMetrics } from './hostScreen'

/** A window may change its width at any time: the browser restarts nothing for it. */
export const hostScreen = {
  backHome: (): void => undefined,
  getDefaultDisplayDensity: (callback: (metrics: DisplayMetrics) => void): void => callback({}),
}

export const restartClient = (): void => location.reload()
