import { d } from '../state'

/** What the user wanted to open last. */
let newest: unknown

/**
 * For whatever has to ask the platform before it can open a screen. The returned function tells whether the user
 * still waits for that: he has not gone to another screen meanwhile, and has not asked for anything else.
 */
export const startOpening = (): (() => boolean) => {
  const own = { scenes: d.scenes }
  newest = own
  return () => newest === own && d.scenes === own.scenes
}
