import Images from 'lucide-react-native/icons/image-plus'
import Film from 'lucide-react-native/icons/video'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { isVideo, videoShotImg } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { CrossIcon } from '../icons'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { NetImage } from './NetImage'
import { type UploadTileProps, useUploadTile } from './useUploadTile'

export interface VideoTileProps extends UploadTileProps {
  width?: number
  height?: number
  borderRadius?: number
  borderWidth?: number
  borderColor?: string
  /** The content of the empty tile. */
  customUploadView?: ReactNode
  /** What the picture is for. */
  caption?: string
}

interface Frame {
  frame: StyleProp<ViewStyle>
  /** Distance between the picture and the tile's edge. */
  inset: number
}

/** Little of it lies over the picture: on a small tile a tap in the middle would delete. */
const SLOP = { top: 8, right: 8, bottom: 2, left: 2 }

function Tile({ frame, inset, ...props }: VideoTileProps & Frame) {
  const { width = 100, height = 100, borderRadius = 3, borderColor = colors.off, source, mediaType } = props
  const { progress, editMedia, editDelete, empty, showAdd, showDelete } = useUploadTile(props)
  const Icon = mediaType === 'image' ? Images : Film
  const uri = source?.uri ?? ''
  return (
    <View style={[{ borderColor, borderRadius }, frame]}>
      <Press
        guard={2000}
        activeOpacity={0.9}
        onPress={editMedia}
        accessibilityLabel={empty ? '添加' : '更换'}
        aria-valuetext={props.caption ?? ''}
        style={styles.tile}
      >
        {empty
          ? showAdd &&
            !progress &&
            (props.customUploadView ?? (
              <Icon size={Math.min(width, height)} color={borderColor} strokeWidth={1} />
            ))
          : !progress && (
              <NetImage
                source={{ uri: isVideo(uri) ? videoShotImg(uri) : uri }}
                width={width - 2 * inset}
                height={height - 2 * inset}
                borderRadius={borderRadius}
                resizeMode="contain"
              />
            )}
        {progress && (
          <View style={styles.percent}>
            <AppText style={styles.percentText}>{`${progress.percent}%`}</AppText>
          </View>
        )}
      </Press>
      {!empty && showDelete && !progress && (
        <Press
          onPress={editDelete}
          accessibilityLabel="删除"
          aria-valuetext={props.caption ?? ''}
          hitSlop={SLOP}
          style={styles.delete}
        >
          <CrossIcon width={8} height={8} strokeWidth={1.5} stroke={colors.onMain} />
        </Press>
      )}
    </View>
  )
}

/** An upload tile without a border, usually with a `customUploadView`. */
export function VideoTile(props: VideoTileProps) {
  const { width = 100, height = 100 } = props
  return <Tile {...props} frame={{ width, height }} inset={0} />
}

/** An upload tile with a border. Its width is in design units. */
export function VideoTile2(props: VideoTileProps) {
  const { width = 100, height = 100, borderWidth = 0, source } = props
  const frame = { width: w1(width), height, borderWidth }
  return <Tile {...props} frame={source?.uri ? frame : [frame, styles.face]} inset={borderWidth} />
}

const styles = StyleSheet.create({
  /** Distance between the icon of an empty tile and the border. */
  face: { paddingHorizontal: 8, paddingTop: 8 },
  tile: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  delete: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.hint,
  },
  percent: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  percentText: { color: colors.hint, fontSize: 10, textAlign: 'center' },
})
