import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { screenSize } from '../../core/native/screenSize'
import { toUrl } from '../../core/utils/mediaAddress'
import { MediaThumb } from './MediaThumb'
import { MediaUploadPicker } from './MediaUploadPicker'
import { DELETED_IN_PAGER, removedPlace } from './pagerOf'
import type { UploadTileProps } from './useUploadTile'

type Tile = Pick<
  UploadTileProps,
  | 'mediaType'
  | 'imageWidth'
  | 'imageHeight'
  | 'upload'
  | 'uploads'
  | 'uploadPath'
  | 'showAdd'
  | 'showDelete'
  | 'videoCount'
  | 'uptime'
  | 'uploadProgressBlock'
>

export interface MediaGridEditorProps extends Tile {
  /** Stored addresses. */
  data?: (string | null | undefined)[] | null
  /** The greatest number of entries. */
  size?: number
  /** Tiles in a row. */
  line?: number
  /** Points that the grid is narrower than `width`. */
  off?: number
  width?: number
  /** Called with the whole new list after every change. */
  onSave?: (list: string[]) => void
}

const MARGIN = 4
const ADD = -1

/** The addresses of a list without its blank entries. */
export const filled = (data: MediaGridEditorProps['data']) =>
  (data ?? []).flatMap(address => address?.trim() || [])

/** Pictures and videos of a form: to add, look at and take away. The form keeps the list. */
export function MediaGridEditor(props: MediaGridEditorProps) {
  const { data, size = 9, line = 3, off = 40, width = screenSize().width, onSave, ...tile } = props
  const list = filled(data).slice(0, size)
  const addresses = list.map(toUrl)
  // The full-screen pager calls back long after the render that opened it.
  const latest = useLatest({ list, addresses })

  const report = (next: (string | null)[]) => onSave?.(filled(next).slice(0, size))
  const editSave = (index: number, address: string | null) => {
    const { list } = latest.current
    report(index === ADD ? [...list, address] : list.map((one, i) => (i === index ? address : one)))
  }
  const editSaves = (code: number, changed: string[]) => {
    const { list, addresses } = latest.current
    if (code !== DELETED_IN_PAGER) return report([...list, ...changed])
    const gone = removedPlace(addresses, changed)
    report(list.filter((_, i) => i !== gone))
  }

  const side = (width - off - 2 * MARGIN - 2 * MARGIN * line) / line
  return (
    <View style={styles.grid}>
      {addresses.map((uri, i) => (
        <View key={`${i}:${uri}`} style={styles.cell}>
          <MediaThumb
            width={side}
            height={side}
            borderWidth={0}
            borderRadius={8}
            source={{ uri }}
            data={i}
            index={i}
            list={addresses}
            showDelete={tile.showDelete ?? true}
            onSave={editSave}
            onSaves={editSaves}
          />
        </View>
      ))}
      {list.length < size && (
        <View style={styles.cell}>
          <MediaUploadPicker
            {...tile}
            width={side}
            height={side}
            data={ADD}
            count={size - list.length}
            onSave={editSave}
            onSaves={editSaves}
          />
        </View>
      )}
    </View>
  )
}

/** The same grid as a memoised component. */
export const MediaGridEditor2 = memo(MediaGridEditor)

const styles = StyleSheet.create({
  // The first tile stands under the heading, without its margin.
  grid: { maxWidth: '100%', marginLeft: -MARGIN, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { margin: MARGIN },
})
