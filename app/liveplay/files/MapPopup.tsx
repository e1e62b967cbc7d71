import { View } from 'react-native'
import { PlaceMap } from '../../component/places/PlaceMap'
import type { LiveFileRecord } from '../../core/types/live'
import { look } from '../room/look'
import { RoomSheet } from '../room/RoomSheet'

interface Props {
  location: Pick<LiveFileRecord, 'lng' | 'lat' | 'address'>
  onClose: () => void
}

/** A map with the place where a file was made. */
export function MapPopup({ location: { lng, lat, address = '' }, onClose }: Props) {
  const point = { longitude: Number(lng), latitude: Number(lat) }
  return (
    <RoomSheet title={address.replace(/\s/g, '')} part={5 / 7} onClose={onClose}>
      <View style={look.fill}>
        <PlaceMap center={point} marker={point} zoom={15} gestures />
      </View>
    </RoomSheet>
  )
}
