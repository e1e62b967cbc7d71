/** What the browser's code scanner and its video camera share. */
import { type Ref, useEffect } from 'react'

export const release = (stream: MediaStream | undefined): void => {
  for (const track of stream?.getTracks() ?? []) track.stop()
}

/** Only phones have a torch, and not every browser knows it. */
export const useTorch = (stream: MediaStream | undefined, torch: boolean | undefined): void =>
  useEffect(() => {
    const [track] = stream?.getVideoTracks() ?? []
    track?.applyConstraints({ advanced: [{ torch } as MediaTrackConstraintSet] }).catch(() => undefined)
  }, [torch, stream])

export function CameraPicture({ ref }: { ref: Ref<HTMLVideoElement> }) {
  return (
    <video
      ref={ref}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  )
}
