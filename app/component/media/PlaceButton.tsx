import MapPin from 'lucide-react-native/icons/map-pin'
import { openView } from '../../core/routing/open'
import { w1 } from '../screenScale'
import { GlassButton } from './GlassButton'

/** Where a picture or a video was taken, as the enterprise's files keep it. */
export interface MediaPlace {
  address?: string | null
  lng?: number | string | null
  lat?: number | string | null
}

/** The parameters for the map screen, or null when address or position is missing. */
export const locationOf = (place?: MediaPlace | null) => {
  const lng = Number.parseFloat(String(place?.lng))
  const lat = Number.parseFloat(String(place?.lat))
  const addr = place?.address?.replace(/\s/g, '')
  return addr && Number.isFinite(lng) && Number.isFinite(lat) ? { lng, lat, addr, name: '定位导航' } : null
}

interface Props {
  place?: MediaPlace | null
  /** Distance from the upper edge. */
  top?: number
}

/** Opens the place of a picture or a video on the map. Renders nothing without a place. */
export function PlaceButton({ place, top = 70 }: Props) {
  const location = locationOf(place)
  if (!location) return null
  return (
    <GlassButton
      icon={MapPin}
      label="查看位置"
      size={w1(41)}
      onPress={() => openView('LocationFullScreen', { location })}
      style={{ position: 'absolute', top, right: 20 }}
    />
  )
}
