import { createContext, type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { isSamePlay, type PlayMap } from './playRule'

/** Which goods of the list play: a change reaches them without drawing the list again. */
export const VideoViewItems = createContext<PlayMap>({})

export interface VideoPlaysHandle {
  play(map: PlayMap): void
}

export function VideoPlays({ ref, children }: { ref: Ref<VideoPlaysHandle>; children: ReactNode }) {
  const [plays, setPlays] = useState<PlayMap>({})
  useImperativeHandle(ref, () => ({ play: map => setPlays(now => (isSamePlay(map, now) ? now : map)) }), [])
  return <VideoViewItems value={plays}>{children}</VideoViewItems>
}
