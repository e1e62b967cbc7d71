import { useState } from 'react'
import { useChange, useMount, useUnmount } from '../core/hooks/lifetime'

/** Null draws a root. A new object ends that, also where React was told to draw it but has not done so yet. */
type Root = (rest: object | null) => void

/** One for each activity, the newest last. Android may open an activity before it has ended the former one. */
const roots: Root[] = []

/** The root that draws the client. Two clients would share the navigator, and the end of one takes it from the other. */
let drawn: Root | undefined

const drawNewest = () => {
  const newest = roots.at(-1)
  if (drawn === newest) return
  if (drawn) return drawn({})
  drawn = newest
  newest?.(null)
}

/** Ends the turn of a root. The next one waits until all components of the former client have cleaned up. */
const release = (root: Root) => {
  if (drawn !== root) return
  drawn = undefined
  setTimeout(drawNewest)
}

/** Whether the root that calls this draws the client: of several, only the newest does. */
export const useIsNewestRoot = (): boolean => {
  // The only root draws at once, so that no start waits for a second render.
  const [rest, setRest] = useState<object | null>(() => (drawn ? {} : null))
  useMount(() => {
    roots.push(setRest)
    drawNewest()
  })
  useChange(rest, () => rest && release(setRest))
  useUnmount(() => {
    roots.splice(roots.indexOf(setRest), 1)
    release(setRest)
  })
  return !rest
}
