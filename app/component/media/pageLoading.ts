import { createContext, useCallback, useEffect, useRef, useState } from 'react'

/** On a page of a carousel: its pictures say that they load, and that they have come or failed. */
export const PageLoading = createContext<((isLoading: boolean) => void) | null>(null)

/** Whether the page at this place has its picture, and what the pages call. */
export const useLoadedPage = (place: number) => {
  const loading = useRef(new Set<number>())
  const shown = useRef(place)
  const [isLoaded, setLoaded] = useState(false)
  useEffect(() => {
    shown.current = place
    setLoaded(!loading.current.has(place))
  }, [place])
  const note = useCallback((at: number, isLoading: boolean) => {
    if (isLoading) loading.current.add(at)
    else loading.current.delete(at)
    if (at === shown.current) setLoaded(!isLoading)
  }, [])
  return [isLoaded, note] as const
}
