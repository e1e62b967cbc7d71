import { useRef, useState } from 'react'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { location } from '../../core/mapKit'
import type { MapPoint } from './PlaceMap'

const AFTER_ANSWER = 30_000
const AFTER_FAILURE = 2000
/** Each try may bring up the system's question whether to turn on the positioning. */
const MOST_FAILURES = 3

/** Asks for the position again and again, until it gives up after failures. Answers the function that ends it. */
const watchPosition = (found: (point: MapPoint) => void, givesUp: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isOver = false
  let failures = 0
  const again = (milliseconds: number) => {
    if (!isOver) timer = setTimeout(ask, milliseconds)
  }
  const ask = () => {
    location().then(
      ({ result, data: { longitude, latitude } }) => {
        failures = 0
        if (result && !isOver) found({ longitude, latitude })
        again(AFTER_ANSWER)
      },
      () => (++failures < MOST_FAILURES ? again(AFTER_FAILURE) : givesUp()),
    )
  }
  ask()
  return () => {
    isOver = true
    clearTimeout(timer)
  }
}

/**
 * Follows the user's position while `isActive` and the map is in view, and asks for it at once whenever `occasion` gets
 * another value. The last position stays when it is no longer followed.
 */
export const useOwnPosition = (isActive: boolean, title: string, occasion: unknown): MapPoint | null => {
  const [mine, setMine] = useState<MapPoint | null>(null)
  /** Where there was no position, the way back from another screen is no reason to ask the user again. */
  const failedOn = useRef<unknown>(null)
  useWhileInView(() => {
    if (!isActive || failedOn.current === occasion) return
    const giveUp = () => {
      failedOn.current = occasion
    }
    return watchPosition(point => setMine({ ...point, title }), giveUp)
  }, [occasion])
  return mine
}
