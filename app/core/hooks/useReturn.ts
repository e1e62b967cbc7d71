import { useRef } from 'react'
import { writesSoFar } from '../writes'
import { useFocus } from './useFocus'

/** Runs when the user comes back to the screen after something was changed on those that covered it. */
export const useReturn = (refresh: () => unknown): void => {
  const seen = useRef<number | null>(null)
  useFocus(
    () => {
      const isOld = seen.current !== null && seen.current !== writesSoFar()
      seen.current = null
      if (isOld) refresh()
    },
    () => {
      seen.current = writesSoFar()
    },
  )
}
