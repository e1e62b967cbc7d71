import { useRef } from 'react'
import { writesAnswered, writesSoFar } from '../writes'
import { useFocus } from './useFocus'
import { useScreen } from './useScreen'

/** Runs when the user comes back to the screen after something was changed on those that covered it. */
export const useReturn = (refresh: () => unknown): void => {
  const { latest } = useScreen()
  const seen = useRef<number | null>(null)
  useFocus(
    async () => {
      const isOld = seen.current !== null && seen.current !== writesSoFar()
      seen.current = null
      if (isOld && (await latest(writesAnswered()))) refresh()
    },
    () => {
      seen.current = writesSoFar()
    },
  )
}
