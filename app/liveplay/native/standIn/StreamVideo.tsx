import { RoomVideo } from '../../room/RoomVideo'

/** A phone's player knows HLS. */
export function StreamVideo(props: { uri: string; onError: () => void }) {
  return <RoomVideo {...props} />
}
