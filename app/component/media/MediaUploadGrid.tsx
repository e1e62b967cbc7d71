import { StyleSheet, View } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { screenSize } from '../../core/native/screenSize'
import { toUrl } from '../../core/utils/mediaAddress'
import { w1 } from '../screenScale'
import { colors, radius } from '../theme'
import { filled } from './MediaGridEditor'
import { MediaPickerGrid } from './MediaPickerGrid'
import { MediaThumb } from './MediaThumb'
import { MediaUploadPicker } from './MediaUploadPicker'
import { removedPlace } from './pagerOf'
import type { UploadTileProps } from './useUploadTile'

/** Hints that forms show above this grid. */
export const mediaHintTexts = {
  IMAGE_DEFAULT: '视频时长需要大于5秒小于1分钟，图片最多6张',
  IMAGE_DETAIL: '详情长图的高度、宽度不能小于300',
}

const UPLOAD_ALLOWED = '允许上传'
const GAP = w1(15)
const LEAST_PIXELS = 300

interface Props
  extends Pick<UploadTileProps, 'upload' | 'uploads' | 'uploadPath' | 'showAdd' | 'showDelete'> {
  /** Stored addresses of the pictures, and how many there can be. */
  data?: string[] | null
  size?: number
  /** Tiles in a row, and the width of a row in points. */
  line?: number
  parentWidth?: number
  /** Pixels. When both are above 0, pictures are cropped to this size. */
  width?: number
  height?: number
  /** Whether one video may stand in front of the pictures. */
  video?: boolean
  dataVideo?: string[]
  /** The local file of that video. */
  videoPath?: string
  showImageAdd?: boolean
  isEnableUpload?: string
  videoText?: string
  imageText?: string
  onSave?: (pictures: string[]) => void
  onSaveVideo?: (videos: string[], videoPath?: string) => void
}

/** The pictures and the video of goods. The form keeps both lists, and is told each whole after a change. */
export function MediaUploadGrid({
  data,
  size = 9,
  line = 5,
  parentWidth = screenSize().width,
  width = 0,
  height = 0,
  video = true,
  dataVideo = [],
  videoPath,
  showImageAdd = true,
  isEnableUpload = UPLOAD_ALLOWED,
  showDelete = true,
  videoText = '封面视频',
  imageText = '图片',
  uploadPath = 'merchant/event',
  onSave,
  onSaveVideo,
  ...uploading
}: Props) {
  const list = filled(data).slice(0, size)
  const addresses = list.map(toUrl)
  // The full-screen pager calls back long after the render that opened it.
  const latest = useLatest(list)

  const add = (added: (string | null)[]) => onSave?.(filled([...latest.current, ...added]).slice(0, size))
  const remove = (index: number) => onSave?.(latest.current.filter((_, i) => i !== index))

  const side = (parentWidth - (line - 1) * GAP) / line - 3
  const square = { width: side, height: side, borderRadius: radius.control }
  const thumb = { ...square, borderWidth: 0, showDelete }
  const addTile = { ...square, ...uploading, uploadPath, borderColor: colors.hint }
  const canAdd = showImageAdd && isEnableUpload === UPLOAD_ALLOWED
  const [film] = dataVideo
  return (
    <View style={styles.grid}>
      {video && Boolean(film) && (
        <MediaThumb
          {...thumb}
          source={{ uri: film }}
          videoPath={videoPath}
          onSave={() => onSaveVideo?.([])}
        />
      )}
      {video && !film && canAdd && (
        <MediaUploadPicker
          {...addTile}
          mediaType="video"
          textIntro={videoText}
          onSave={(_, address, path) => address && onSaveVideo?.([address], path)}
        />
      )}
      {addresses.map((uri, i) => (
        <MediaThumb
          key={`${i}:${uri}`}
          {...thumb}
          source={{ uri }}
          data={i}
          index={i}
          list={addresses}
          onSave={remove}
          onSaves={(_, remaining) => remove(removedPlace(latest.current.map(toUrl), remaining))}
        />
      ))}
      {list.length < size && canAdd && (
        <MediaPickerGrid
          {...addTile}
          textIntro={imageText}
          count={size - list.length}
          imageWidth={width}
          imageHeight={height}
          miniWidth={LEAST_PIXELS}
          miniHeight={LEAST_PIXELS}
          onSave={(_, address) => add([address])}
          onSaves={(_, added) => add(added)}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP } })
