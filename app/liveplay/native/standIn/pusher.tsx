import { CameraView } from 'expo-camera'
import { View } from 'react-native'
import { emitHostEvent } from '../../../core/native/hostEvents'
import { permissions } from '../../../core/native/permissions'
import { type Handlers, type LiveViewProps, PUSH_STATUS } from '../contract'
import { watched } from './watched'

const isShown = watched(false)

/** A phone without the host application shows its camera, but has nothing to push with. */
export const pusher: Handlers = {
  startPreview: async () => isShown.set(!(await permissions.ask(['camera'])).length),
  stopPreview: () => isShown.set(false),
  startPush: () => setTimeout(() => emitHostEvent('onPushEvent', { status: PUSH_STATUS.failed })),
}

export function PushView({ style }: LiveViewProps) {
  return isShown.useValue() ? <CameraView facing="front" style={style} /> : <View style={style} />
}
