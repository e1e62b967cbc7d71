import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { d, load } from '../../core/state'
import { ILivePushView, ILiveView, jsToJava } from './liveModule'

const startPreview = async () => {
  await Promise.all([jsToJava('startPreview', {}), load('beautyData')])
  if (d.beautyData) jsToJava('setBeautyFilter', d.beautyData)
}

/** The host's camera, which is on for as long as this is drawn. */
export function CameraPicture() {
  useEffect(() => {
    startPreview()
    return () => void jsToJava('stopPreview', { bool: true })
  }, [])
  return <ILivePushView style={StyleSheet.absoluteFill} />
}

/** The live module has one player for all rooms: the next stream starts when the last one has stopped. */
let stopped = Promise.resolve()

/** Plays a stream for as long as this is drawn. A new record starts it anew, even with the same address. */
export function StreamPicture({ stream }: { stream: { url: string } }) {
  useEffect(() => {
    let isPlaying = false
    let isGone = false
    stopped.then(() => {
      if (isGone) return
      isPlaying = true
      jsToJava('startPlay', { url: stream.url, type: 1 })
    })
    return () => {
      isGone = true
      if (isPlaying) stopped = jsToJava('stopPlay', { bool: true })
    }
  }, [stream])
  return <ILiveView style={StyleSheet.absoluteFill} />
}
