import { type RefObject, useState } from 'react'
import type { View } from 'react-native'
import { useEveryInView, useMount } from '../../core/hooks/lifetime'
import { screenSize } from '../../core/native/screenSize'

/** Milliseconds between two looks at where a picture stands. */
const PAUSE = 250

/** How many screens below the visible one have their pictures ready. */
const AHEAD = 2

/**
 * Whether a picture stands so far down a page that it need not load yet. Android loads all pictures of a page at once,
 * and goods may be described by 18 long ones.
 */
export const useIsFar = (frame: RefObject<View | null>): boolean => {
  const [isFar, setFar] = useState(false)
  const look = () =>
    frame.current?.measureInWindow((_x, top) => setFar(top > (1 + AHEAD) * screenSize().height))
  useMount(look)
  useEveryInView(isFar ? PAUSE : null, look)
  return isFar
}
