import { useEffect, useState } from 'react'

/** What commands show in the view that stands. One that comes later stays empty until its own command. */
export const standingView = <T>() => {
  let draw: ((shown: T | null) => void) | undefined
  return {
    show: (shown: T | null) => draw?.(shown),
    useShown() {
      const [shown, setShown] = useState<T | null>(null)
      useEffect(() => {
        draw = setShown
        return () => {
          if (draw === setShown) draw = undefined
        }
      }, [])
      return shown
    },
  }
}
