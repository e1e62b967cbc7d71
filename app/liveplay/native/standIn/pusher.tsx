import { View } from 'react-native'
import { emitHostEvent } from '../../../core/native/hostEvents'
import { permissions } from '../../../core/native/permissions'
import { PhoneCamera } from '../../../core/native/phoneCamera'
import { type Handlers, type LiveViewProps, PUSH_STATUS } from '../contract'
import { standingView } from './standingView'

const view = standingView<true>()

/** On a phone without the host application the camera shows, but nothing can be pushed. */
export const pusher: Handlers = {
  startPreview: async () => view.show((await permissions.ask(['camera'])).length ? null : true),
  stopPreview: () => view.show(null),
  startPush: () => setTimeout(() => emitHostEvent('onPushEvent', { status: PUSH_STATUS.failed })),
}

export function PushView({ style }: LiveViewProps) {
  return view.useShown() ? <PhoneCamera facing="front" style={style} /> : <View style={style} />
}
