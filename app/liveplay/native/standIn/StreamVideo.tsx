import { RoomVideo } from '../../room/RoomVideo'

/** On phones the ordinary video player plays HLS streams. */
export function StreamVideo(props: { uri: string; onError: () => void }) {
  return <RoomVideo {...props} />
}
