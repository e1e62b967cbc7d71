import { useRef, useState } from 'react'
import { useUnmount } from '../../core/hooks/lifetime'
import { useReadAloud } from '../../core/native/screenReader'

const HIDES_AFTER = 5000

/** The controls over a video: a tap shows or hides them, and they hide by themselves, but not from a screen reader. */
export const usePanel = () => {
  const [shown, setShown] = useState(true)
  const isReadAloud = useReadAloud()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const hold = () => clearTimeout(timer.current)
  const hideLater = () => {
    hold()
    if (!isReadAloud) timer.current = setTimeout(() => setShown(false), HIDES_AFTER)
  }
  useUnmount(hold)

  return {
    shown,
    /** Stops the timer that hides the controls, while a finger is on them. */
    hold,
    hideLater,
    toggle: () => {
      hold()
      if (!shown) hideLater()
      setShown(!shown)
    },
  }
}
