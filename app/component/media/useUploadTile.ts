import { useState } from 'react'
import { useLatest } from '../../core/hooks/useLatest'
import { type MediaOrder, pickAndUpload, type UploadProgress } from './pickAndUpload'

export interface UploadTileProps extends MediaOrder {
  /** The picture or video in the tile. */
  source?: { uri?: string | null } | null
  /** Handed back with every result: the name of a field, or a place in a list. */
  data?: any
  /** After one upload `(data, address, local path)`; after a deletion `(data, null)`. */
  onSave?: (data: any, address: string | null, path?: string) => void
  /** After an upload of several `(data, addresses, local paths)`. */
  onSaves?: (data: any, addresses: string[], paths: string[]) => void
  showAdd?: boolean
  showDelete?: boolean
  /** Called with "start" when the picker opens, and with "end" after the upload. */
  uploadProgressBlock?: (phase: 'start' | 'end') => void
}

const WAITING: UploadProgress = { percent: 0, index: 0, total: 0 }

/** The behaviour of every upload tile. The tile itself only draws. */
export const useUploadTile = (props: UploadTileProps) => {
  const latest = useLatest(props)
  /** Null while nothing uploads. */
  const [progress, setProgress] = useState<UploadProgress | null>(null)
  const { data, count = 1, showAdd = true, showDelete = true } = props
  const editable = showAdd || showDelete

  const editMedia = async () => {
    if (!editable || progress) return
    setProgress(WAITING)
    props.uploadProgressBlock?.('start')
    const uploaded = await pickAndUpload(props, setProgress)
    setProgress(null)
    props.uploadProgressBlock?.('end')
    if (!uploaded) return
    // The form may have rendered again during the upload.
    const { onSave, onSaves } = latest.current
    const { addresses, paths } = uploaded
    if (count === 1) onSave?.(data, addresses[0], paths[0])
    else onSaves?.(data, addresses, paths)
  }

  return {
    progress,
    editMedia,
    editDelete: () => editable && props.onSave?.(data, null),
    empty: !props.source?.uri,
    showAdd,
    showDelete,
  }
}
