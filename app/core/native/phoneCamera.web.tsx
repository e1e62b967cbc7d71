import { CameraView } from 'expo-camera'
import { StyleSheet } from 'react-native'
import type { PhoneCameraProps } from './types'

/** A phone's browser opens one camera at a time: a new view closes that of the other side first. */
export const PhoneCamera = (props: PhoneCameraProps) => (
  <CameraView key={props.facing} style={StyleSheet.absoluteFill} {...props} />
)
