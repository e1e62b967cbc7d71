import { useEffect, useRef, useState } from 'react'
import { MAP_NOTICE, MAP_TILES } from '../../core/config'
import type { WebPageHandle } from '../../core/native/types'
import { WebPage } from '../../core/native/webPage'

export interface MapPoint {
  longitude: number
  latitude: number
  /** Text of a marker. */
  title?: string
}

interface Props {
  center: MapPoint
  zoom: number
  marker?: MapPoint | null
  target?: MapPoint | null
  /** Further places, as small dots that are numbered in their order. */
  spots?: MapPoint[]
  /** The user's own position. */
  mine?: MapPoint | null
  gestures: boolean
  onClick?: (point: MapPoint) => void
  /** Called with the new centre when the map has been moved. */
  onMoved?: (point: MapPoint) => void
}

interface MapEvent {
  ready?: true
  click?: MapPoint
  moved?: MapPoint
}

/** The map of the client: Leaflet in a web view, which fills its parent. */
export function PlaceMap({ onClick, onMoved, ...look }: Props) {
  const page = useRef<WebPageHandle>(null)
  const [html, setHtml] = useState('')
  /** How often the page has loaded. */
  const [ready, setReady] = useState(0)
  const view = JSON.stringify({ tiles: MAP_TILES, notice: MAP_NOTICE, ...look })

  // The page contains Leaflet, so it is loaded only when a map is shown.
  useEffect(() => {
    import('./mapPage').then(({ mapPage }) => setHtml(mapPage))
  }, [])

  useEffect(() => {
    if (ready) page.current?.send(view)
  }, [ready, view])

  const hear = ({ text }: { text: string }) => {
    const event: MapEvent = JSON.parse(text)
    if (event.ready) setReady(loads => loads + 1)
    if (event.click) onClick?.(event.click)
    if (event.moved) onMoved?.(event.moved)
  }
  return html ? <WebPage ref={page} html={html} onMessage={hear} /> : null
}
