import { useRef } from 'react'
import { onBackKey } from '../../core/native/backKey'
import { useWhileInView } from '../layout/useWhileInView'

/**
 * Stands in a panel that lies over a screen and is no modal layer. The back key then calls `onPress`, which
 * usually closes the panel, and does not leave the screen.
 */
export function BackKey({ onPress }: { onPress: () => void }) {
  const latest = useRef(onPress)
  latest.current = onPress
  useWhileInView(
    () =>
      onBackKey(() => {
        latest.current()
        return true
      }),
    [],
  )
  return null
}
