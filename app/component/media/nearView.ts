import { createContext } from 'react'

/** True inside lists that render only rows near the visible part: their pictures load at once. */
export const NearView = createContext(false)
