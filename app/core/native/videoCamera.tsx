import type { CameraView } from 'expo-camera'
import { useImperativeHandle, useRef } from 'react'
import { album } from './album'
import { PhoneCamera } from './phoneCamera'
import type { VideoCameraProps } from './types'

export function VideoCamera({ facing, torch, onReady, onUnavailable, ref }: VideoCameraProps) {
  const camera = useRef<CameraView>(null)
  useImperativeHandle(ref, () => ({
    async record(maxDuration) {
      const film = await camera.current?.recordAsync({ maxDuration })
      if (!film) throw new Error('the camera gave no file')
      // The recording can be published even where the album takes no copy.
      album.save(film.uri, '').catch(error => console.warn(`saving a recording: ${error}`))
      return film.uri
    },
    stop: () => camera.current?.stopRecording(),
  }))
  return (
    <PhoneCamera
      ref={camera}
      mode="video"
      videoQuality="720p"
      facing={facing}
      enableTorch={torch}
      onCameraReady={onReady}
      onMountError={onUnavailable}
    />
  )
}
