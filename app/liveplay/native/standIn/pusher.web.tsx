import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { emitHostEvent } from '../../../core/native/hostEvents'
import { useStage } from '../../room/stage'
import { type Handlers, type LiveViewProps, LOW_QUALITY, PUSH_STATUS } from '../contract'
import { CameraCanvas } from './CameraCanvas'
import { standingView } from './standingView'
import { Upload } from './Upload'

const view = standingView<MediaStream>()
let opening: Promise<CameraCanvas | null> | undefined
let upload: Upload | undefined
let bitRate = 1_000_000
/** Counts starts and stops, so that a start which had to wait for the camera can see that it is outdated. */
let pushes = 0

const stopPush = () => {
  pushes++
  upload?.stop()
  upload = undefined
  opening?.then(camera => camera?.pause(false))
}

const openCamera = async () => {
  opening ??= CameraCanvas.open()
  const asked = opening
  const camera = await asked
  if (opening !== asked) return null
  // The next start asks for the camera again.
  if (!camera) opening = undefined
  view.show(camera?.stream ?? null)
  return camera
}

export const pusher: Handlers = {
  startPreview: openCamera,

  stopPreview() {
    opening?.then(camera => camera?.close())
    opening = undefined
    view.show(null)
  },

  setBeautyFilter: async beauty => (await opening)?.setBeauty(beauty),

  async startPush({ url }) {
    const mine = ++pushes
    const camera = await openCamera()
    if (mine !== pushes) return
    if (!camera) return emitHostEvent('onPushEvent', { status: PUSH_STATUS.failed })
    camera.pause(false)
    upload?.abandon()
    upload = new Upload(url, camera.stream, bitRate, upload?.hasBeenOnAir)
  },

  setVideoQuality({ quality }) {
    bitRate = quality === LOW_QUALITY ? 350_000 : 1_000_000
    upload?.setBitRate(bitRate)
  },

  pausePusher: async () => (await opening)?.pause(true),
  resumePusher: async () => (await opening)?.pause(false),
  stopPush,
}

export function PushView({ style }: LiveViewProps) {
  const video = useRef<HTMLVideoElement>(null)
  const stream = view.useShown()
  const { isLandscape } = useStage()
  useEffect(() => {
    video.current!.srcObject = stream
  }, [stream])
  return (
    <View style={style}>
      <video
        ref={video}
        autoPlay
        muted
        playsInline
        style={{ width: '100%', height: '100%', objectFit: isLandscape ? 'contain' : 'cover' }}
      />
    </View>
  )
}
