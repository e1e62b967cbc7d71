import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { colors } from '../theme'
import { mediaHoc } from './mediaHoc'

export interface BufferingHandle {
  setCurrentTime: (seconds: number) => void
  setBufferedTime: (seconds: number) => void
}

/** Seconds that a video should have ahead. */
const ENOUGH = 2

/** A spinner over a video while too little of it has arrived. */
export const VideoBufferingIndicator = mediaHoc(function VideoBufferingIndicator({
  ref,
}: {
  ref?: Ref<BufferingHandle>
}) {
  const currentTime = useRef(0)
  const [shown, setShown] = useState(false)
  useImperativeHandle(ref, () => ({
    setCurrentTime: seconds => {
      currentTime.current = seconds
    },
    setBufferedTime: seconds => setShown(seconds - currentTime.current < ENOUGH),
  }))
  return shown ? <ActivityIndicator size="large" color={colors.onMain} style={styles.layer} /> : null
})

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
