import { useEffect, useRef } from 'react'

/** What share sheets without a `SharePanel` need. `onClose` lets the parent hide the sheet. */
export const useSharing = (onClose?: (() => void) | null) => {
  const isBusy = useRef(false)
  const isHere = useRef(true)
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
      clearTimeout(closing.current)
    }
  }, [])

  return {
    isHere,
    /** Closes the sheet once the tap is over. */
    close: () => {
      clearTimeout(closing.current)
      if (onClose) closing.current = setTimeout(onClose, 1)
    },
    /** Prepares one share at a time: what is tapped meanwhile is ignored. */
    once: async (prepare: () => Promise<void>) => {
      if (isBusy.current) return
      isBusy.current = true
      try {
        await prepare()
      } finally {
        isBusy.current = false
      }
    },
  }
}
