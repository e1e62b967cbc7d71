import { d } from '../state'

/** What the user wanted to open last, and the request whose answer opens it. */
let newest: { what: unknown; by?: object } = { what: null }

/** Is another object for each thing that the user wants to open, and after he has taken that back. */
export const newestOpening = (): object => newest

/**
 * For whatever has to ask the platform before it can open a screen. The returned function tells whether the user
 * still waits for that: he has not gone to another screen meanwhile, and has not asked for anything else. `what` names
 * the thing: whoever taps it again on a slow line gets the first answer that is a `success`, and one screen.
 */
export const startOpening = (what: unknown): ((success?: boolean) => boolean) => {
  const { scenes } = d
  const own = {}
  newest = { what }
  return (success = true) => {
    if (newest.what !== what || d.scenes !== scenes) return false
    if (success) newest.by ??= own
    return !newest.by || newest.by === own
  }
}
