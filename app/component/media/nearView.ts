import { createContext } from 'react'

/** Whether only what is near the visible part is drawn here: then pictures need not wait until they are seen. */
export const NearView = createContext(false)
