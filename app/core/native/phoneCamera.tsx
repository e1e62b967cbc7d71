import { CameraView } from 'expo-camera'
import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { PhoneCameraProps } from './types'

/** The cameras of all open screens, the newest last. */
const cameras: CameraView[] = []

/** Milliseconds after which Android has removed a view that React has taken away. */
const REMOVAL = 500

/**
 * The camera of `expo-camera`. As its view goes it stops every camera of the app, so the one that is left is started
 * again. To turn to the other side it needs no new view.
 */
export function PhoneCamera({ ref, ...props }: PhoneCameraProps) {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(ref, () => camera.current!)
  useLayoutEffect(() => {
    const own = camera.current!
    cameras.push(own)
    return () => {
      cameras.splice(cameras.indexOf(own), 1)
      const left = cameras.at(-1)
      if (!left) return
      setTimeout(() => cameras.at(-1) === left && left.resumePreview().catch(() => undefined), REMOVAL)
    }
  }, [])
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      // `expo-camera` whitens the window for a moment. It would stay white if the view went meanwhile.
      animateShutter={false}
      {...props}
      ref={camera}
    />
  )
}
