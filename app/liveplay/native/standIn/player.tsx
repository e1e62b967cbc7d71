import { View } from 'react-native'
import { emitHostEvent } from '../../../core/native/hostEvents'
import { RoomVideo } from '../../room/RoomVideo'
import { type Handlers, type LiveViewProps, PLAY_STATUS } from '../contract'
import { StreamVideo } from './StreamVideo'
import { standingView } from './standingView'

/** `turn` counts the starts, so that the same address can play again. */
const view = standingView<{ url: string; turn: number }>()
let turns = 0

export const player: Handlers = {
  startPlay: ({ url }) => view.show({ url, turn: ++turns }),
  stopPlay: () => view.show(null),
}

const tellEnd = () => emitHostEvent('onPlayEvent', { status: PLAY_STATUS.ended })

export function PlayView({ style }: LiveViewProps) {
  const now = view.useShown()
  // Demo rooms play a video file in a loop.
  const Video = now?.url.endsWith('.m3u8') ? StreamVideo : RoomVideo
  return <View style={style}>{now && <Video key={now.turn} uri={now.url} onError={tellEnd} />}</View>
}
