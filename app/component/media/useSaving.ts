import { useRef } from 'react'
import { downLoadFileSaveCameraRoll } from '../../core/fileDownload/saveToAlbum'
import { toast } from '../../core/toast'

/** Saves pictures and videos to the album, one at a time: what is tapped meanwhile is ignored. */
export const useSaving = () => {
  const isBusy = useRef(false)
  return async (address: string, notice?: string): Promise<void> => {
    if (isBusy.current) return
    isBusy.current = true
    toast(notice)
    await downLoadFileSaveCameraRoll(address)
    isBusy.current = false
  }
}
