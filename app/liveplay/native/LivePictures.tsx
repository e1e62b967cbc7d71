import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppState } from '../../core/hooks/lifetime'
import { d, load } from '../../core/state'
import { ILivePushView, ILiveView, jsToJava } from './liveModule'

const startPreview = async () => {
  await Promise.all([jsToJava('startPreview', {}), load('beautyData')])
  if (d.beautyData) jsToJava('setBeautyFilter', d.beautyData)
}

/** The host's camera. It is on while this component is mounted. */
export function CameraPicture() {
  useEffect(() => {
    startPreview()
    return () => void jsToJava('stopPreview', { bool: true })
  }, [])
  // Android takes the camera from an app in the background; it may also have been allowed only now.
  useAppState('active', startPreview)
  return (
    <View style={styles.picture}>
      <ILivePushView style={StyleSheet.absoluteFill} />
    </View>
  )
}

/**
 * Resolves when the last stream has stopped. The live module has one player for all rooms, so the next stream
 * must wait for it.
 */
let stopped = Promise.resolve()

/** Plays a stream while this component is mounted. A new `stream` object starts again, even with the same address. */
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
  return (
    <View style={styles.picture}>
      <ILiveView style={StyleSheet.absoluteFill} />
    </View>
  )
}

/** Touches belong to the room, not to the host application's views. */
const styles = StyleSheet.create({ picture: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
