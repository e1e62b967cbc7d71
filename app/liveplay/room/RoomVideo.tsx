import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { PlayMark } from '../../component/media/PlayMark'
import { VideoSurface } from '../../component/media/VideoSurface'
import type { VideoSurfaceProps } from '../../component/media/videoSurfaceProps'
import { w1 } from '../../component/screenScale'
import { useAppState } from '../../core/hooks/lifetime'
import { soundGate } from '../../core/native/soundGate'
import { look } from './look'
import { useStage } from './stage'

type Props = Pick<VideoSurfaceProps, 'uri' | 'startAt' | 'onProgress' | 'onError'> & { paused?: boolean }

/** A video that fills the room and repeats. Where the browser forbids sound it is muted until the first tap. */
export function RoomVideo({ paused = false, ...video }: Props) {
  const { winWidth, winHeight, isLandscape, isTurned } = useStage()
  // `refused` lasts for one render: it pauses the player, which then tries again without sound.
  const [sound, setSound] = useState<'on' | 'refused' | 'muted'>('on')
  useEffect(() => {
    if (sound === 'refused') setSound('muted')
    if (sound === 'muted') return soundGate.onNextTap(() => setSound('on'))
  }, [sound])

  /** The phone has paused the video, for a call or another app's sound. */
  const [isInterrupted, setInterrupted] = useState(false)
  useAppState('active', () => setInterrupted(false))
  const interrupt = () => {
    if (!soundGate.needsTap) setInterrupted(true)
    else if (sound === 'on') setSound('refused')
  }

  return (
    <>
      <VideoSurface
        {...video}
        repeat
        width={winWidth}
        height={winHeight}
        fit={isLandscape ? 'contain' : 'cover'}
        turned={isTurned}
        paused={paused || isInterrupted || sound === 'refused'}
        muted={sound !== 'on'}
        onInterrupted={interrupt}
      />
      {isInterrupted && (
        <View style={[StyleSheet.absoluteFill, look.centre, look.passThrough]}>
          <Press accessibilityLabel="播放" onPress={() => setInterrupted(false)}>
            <PlayMark size={w1(60)} />
          </Press>
        </View>
      )}
    </>
  )
}
