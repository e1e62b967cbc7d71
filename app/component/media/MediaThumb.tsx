import { StyleSheet, View } from 'react-native'
import { openView } from '../../core/routing/open'
import { isVideo } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { CrossIcon } from '../icons'
import { colors } from '../theme'
import { mediaHoc } from './mediaHoc'
import { NetImage, type NetImageProps } from './NetImage'
import { pagerOf } from './pagerOf'
import { VideoCover } from './VideoCover'

const markColor = '#00000099'

export interface MediaThumbProps extends Pick<NetImageProps, 'thumbnailRatio' | 'resizeMode'> {
  source?: { uri?: string | null } | null
  /** Passed back to `onSave`. */
  data?: any
  width?: number
  height?: number
  borderWidth?: number
  borderRadius?: number
  /** Addresses of all pictures and videos of the set, and the index of this one. */
  list?: string[]
  index?: number
  /** Shows a delete mark, and lets the pager delete. */
  showDelete?: boolean
  /** `(data, null)` when the delete mark is pressed. */
  onSave?: (data: any, address: null) => void
  /** `(-2, remaining pictures)` after a deletion in the pager. */
  onSaves?: (code: number, remaining: string[]) => void
  /** Called in place of opening the picture or video. */
  onPress?: () => void
  /** Called with `onPopupData` after a screen was opened. */
  onPopup?: (data: any) => void
  onPopupData?: any
  /** Local file of the same video. */
  videoPath?: string
  /** Cover of a video; without it a frame of the video shows. */
  videoImage?: string
}

const open = (props: MediaThumbProps, uri: string) => {
  const { list = [], index = 0, showDelete = false, onSaves, videoPath = '' } = props
  if (isVideo(uri)) {
    openView('AliyunPlayView', { url: uri, videoPath })
  } else {
    const pager = pagerOf(list.length ? list : [uri], index)
    openView('MediaPageView', { ...pager, showDelete, onSaves })
  }
  props.onPopup?.(props.onPopupData)
}

/** A picture or a video of a form or a page; a tap shows it over the whole screen. */
export const MediaThumb = mediaHoc(function MediaThumb(props: MediaThumbProps) {
  const { source, width = 104, height = 104, borderWidth = 2, borderRadius = 2, resizeMode } = props
  const uri = source?.uri
  if (!uri) return <View style={{ width, height }} />
  const inner = { width: width - 2 * borderWidth, height: height - 2 * borderWidth, borderRadius }
  return (
    <View style={{ width, height, padding: borderWidth }}>
      <Press
        guard={2000}
        activeOpacity={0.9}
        accessibilityLabel={isVideo(uri) ? '播放视频' : '查看图片'}
        onPress={props.onPress ?? (() => open(props, uri))}
      >
        {isVideo(uri) ? (
          <VideoCover {...inner} address={uri} image={props.videoImage} />
        ) : (
          <NetImage
            {...inner}
            source={{ uri }}
            resizeMode={resizeMode}
            thumbnailRatio={props.thumbnailRatio}
          />
        )}
      </Press>
      {props.showDelete && (
        <Press
          accessibilityLabel="删除"
          hitSlop={6}
          onPress={() => props.onSave?.(props.data, null)}
          style={[
            styles.delete,
            {
              top: borderWidth,
              right: borderWidth,
              borderTopRightRadius: borderRadius,
              borderBottomLeftRadius: borderRadius,
            },
          ]}
        >
          <CrossIcon width={8} height={8} strokeWidth={1.5} stroke={colors.onMain} />
        </Press>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  delete: {
    position: 'absolute',
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: markColor,
  },
})
