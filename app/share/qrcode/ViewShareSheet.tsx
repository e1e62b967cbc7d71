import { type Ref, type RefObject, useImperativeHandle, useState } from 'react'
import type { Capturable } from '../../core/native/types'
import { pictureToShare } from '../../core/share/viewPictures'
import { PictureShareSheet } from './PictureShareSheet'

export interface ViewShareSheetHandle {
  share: (view: RefObject<Capturable | null>) => Promise<void>
}

/** Takes the picture of a view when it is asked to, and shares that. */
export function ViewShareSheet({ ref }: { ref: Ref<ViewShareSheetHandle> }) {
  const [file, setFile] = useState('')
  const [isOpen, setOpen] = useState(false)
  useImperativeHandle(ref, () => ({
    share: async view => {
      const taken = await pictureToShare(view)
      if (!taken) return
      setFile(taken)
      setOpen(true)
    },
  }))
  return <PictureShareSheet file={file} visible={isOpen} onClose={() => setOpen(false)} />
}
