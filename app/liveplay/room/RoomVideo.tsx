import { useEffect, useState } from 'react'
import { VideoSurface } from '../../component/media/VideoSurface'
import type { VideoSurfaceProps } from '../../component/media/videoSurfaceProps'
import { soundGate } from '../../core/native/soundGate'
import { useStage } from './stage'

type Props = Pick<VideoSurfaceProps, 'uri' | 'startAt' | 'onProgress' | 'onError'> & { paused?: boolean }

/** A video that fills the room and repeats. Where the browser forbids sound it is muted until the first tap. */
export function RoomVideo({ paused = false, ...video }: Props) {
  const { winWidth, winHeight, isLandscape } = useStage()
  // `refused` lasts for one render: it pauses the player, which then tries again without sound.
  const [sound, setSound] = useState<'on' | 'refused' | 'muted'>('on')
  useEffect(() => {
    if (sound === 'refused') setSound('muted')
    if (sound === 'muted') return soundGate.onNextTap(() => setSound('on'))
  }, [sound])
  return (
    <VideoSurface
      {...video}
      repeat
      width={winWidth}
      height={winHeight}
      fit={isLandscape ? 'contain' : 'cover'}
      paused={paused || sound === 'refused'}
      muted={sound !== 'on'}
      onInterrupted={() => soundGate.needsTap && sound === 'on' && setSound('refused')}
    />
  )
}
