import { memo } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { type MapPoint, PlaceMap } from './PlaceMap'
import { useOwnPosition } from './useOwnPosition'

/** The map service's searches, for whoever uses the map. */
export { addr, geocode, location, poi } from '../../core/mapKit'

/** Where the map starts when nobody has given a centre. */
export const START: MapPoint = { longitude: 116.397163, latitude: 39.916691 }

interface Props {
  zoom?: number
  /** The window's by default. */
  width?: number
  height?: number
  center?: MapPoint | null
  marker?: MapPoint | null
  /** A second place, marked in another colour. */
  targetLocation?: MapPoint | null
  /** Further places, as numbered dots. */
  spots?: MapPoint[]
  /** Shows and follows the user's own position. */
  mineLocation?: boolean
  mineLocationTitle?: string
  onMapClick?: (point: MapPoint) => void
  onMapStatusChangeFinish?: (status: { target: MapPoint }) => void
  /** False freezes the map, for small previews. */
  allGesturesEnabled?: boolean
}

/** A map of a fixed size with a marker, and with the user's own position if wanted. */
export const LocationMapView = memo(function LocationMapView(props: Props) {
  const window = useWindowDimensions()
  const { width = window.width, height = window.height, mineLocationTitle = '我的位置' } = props
  // `memo` keeps the props object the same until a prop has changed.
  const mine = useOwnPosition(props.mineLocation ?? false, mineLocationTitle, props)
  return (
    <View style={{ width, height, overflow: 'hidden' }}>
      <PlaceMap
        center={props.center ?? START}
        zoom={props.zoom ?? 16}
        marker={props.marker}
        target={props.targetLocation}
        mine={mine}
        spots={props.spots}
        gestures={props.allGesturesEnabled ?? true}
        onClick={props.onMapClick}
        onMoved={target => props.onMapStatusChangeFinish?.({ target })}
      />
    </View>
  )
})

export { LocationMapView as MapView }
