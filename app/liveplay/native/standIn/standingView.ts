import { useState } from 'react'
import { useMount, useUnmount } from '../../../core/hooks/lifetime'

/** What commands show in the view that stands. One that comes later stays empty until its own command. */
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
