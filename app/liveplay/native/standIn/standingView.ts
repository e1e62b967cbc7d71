import { useState } from 'react'
import { useMount, useUnmount } from '../../../core/hooks/lifetime'

/** Lets a command decide what the mounted view shows. A view that mounts later stays empty until the next command. */
export const standingView = <T>() => {
  let draw: ((shown: T | null) => void) | undefined
  return {
    show: (shown: T | null) => draw?.(shown),
    useShown() {
      const [shown, setShown] = useState<T | null>(null)
      useMount(() => {
        draw = setShown
      })
      useUnmount(() => {
        if (draw === setShown) draw = undefined
      })
      return shown
    },
  }
}
