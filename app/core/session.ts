/**
 * The number of the present session, raised at every login and logout. A request remembers the number
 * it was sent under: an answer to an older one still reaches its caller, but writes nothing to the
 * global data or the store and logs nobody out.
 */
let number = 0

export const sessionNumber = (): number => number
export const nextSession = (): number => ++number
export const isCurrent = (session: number): boolean => session === number
