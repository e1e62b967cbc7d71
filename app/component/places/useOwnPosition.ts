import { useEffect, useState } from 'react'
import { location } from '../../core/mapKit'
import type { MapPoint } from './PlaceMap'

const AFTER_ANSWER = 30_000
const AFTER_FAILURE = 2000

/**
 * Follows the user's position while `active`. `occasion` is anything that changes when the position should
 * be asked for at once. The last position stays when it is no longer followed.
 */
export const useOwnPosition = (active: boolean, title: string, occasion: unknown): MapPoint | null => {
  const [mine, setMine] = useState<MapPoint | null>(null)

  useEffect(() => {
    if (!active) return
    let timer: ReturnType<typeof setTimeout> | undefined
    let gone = false
    const again = (milliseconds: number) => {
      if (!gone) timer = setTimeout(ask, milliseconds)
    }
    const ask = () => {
      location().then(
        ({ result, data: { longitude, latitude } }) => {
          if (result && !gone) setMine({ longitude, latitude, title })
          again(AFTER_ANSWER)
        },
        () => again(AFTER_FAILURE),
      )
    }
    ask()
    return () => {
      gone = true
      clearTimeout(timer)
    }
  }, [occasion])

  return mine
}
