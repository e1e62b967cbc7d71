import { useRef, useState } from 'react'
import { useUnmount } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'

/** Milliseconds after which the screen in front has come in. */
const SLIDE = 1000

/**
 * Whether another screen covers the component's own. Android keeps the pictures of all open screens in memory, so
 * the largest are taken out meanwhile.
 */
export const useIsCovered = (): boolean => {
  const [isCovered, setCovered] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const hold = () => clearTimeout(timer.current)
  useFocus(
    () => {
      hold()
      setCovered(false)
    },
    () => {
      hold()
      timer.current = setTimeout(() => setCovered(true), SLIDE)
    },
  )
  useUnmount(hold)
  return isCovered
}
