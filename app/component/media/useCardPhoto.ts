import { useState } from 'react'
import { openIdCardCamera } from '../../core/checkinConstants'
import { listen } from '../../core/events'
import { useScreen } from '../../core/hooks/useScreen'
import { uploadImages } from '../../core/objectStorage/upload'
import { whileUploading } from '../../core/runningUploads'
import { toast } from '../../core/toast'

/** Photographs one side of a card and uploads the picture. */
export const useCardPhoto = (isFront: boolean, onUploaded: (address: string) => void) => {
  const { key } = useScreen()
  /** Progress of the upload; null while there is none. */
  const [percent, setPercent] = useState<number | null>(null)

  const upload = async (path: string) => {
    setPercent(0)
    const stop = listen('uploadProgress', ({ currentSize, totalSize }) =>
      setPercent(Math.floor((currentSize * 100) / totalSize)),
    )
    const { success, message, resultCode, data } = await whileUploading(
      uploadImages([path], 'merchant/bank', 1920, 1080),
      // The camera may still lie over the form.
      key,
    )
    stop()
    setPercent(null)
    if (success) onUploaded(data[0].oss || data[0].url)
    else toast(message + resultCode)
  }

  return { percent, take: () => openIdCardCamera(isFront, upload) }
}
