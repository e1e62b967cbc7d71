import Images from 'lucide-react-native/icons/image-plus'
import Film from 'lucide-react-native/icons/video'
import { StyleSheet, View } from 'react-native'
import { isVideo } from '../../core/utils/mediaAddress'
import { MinusButton } from '../buttons/IconButton'
import { Press } from '../buttons/Press'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { NetImage } from './NetImage'
import { UploadLayer } from './UploadLayer'
import { type UploadTileProps, useUploadTile } from './useUploadTile'
import { VideoCover } from './VideoCover'

export interface MediaUploadPickerProps extends UploadTileProps {
  width?: number
  height?: number
  borderRadius?: number
  borderWidth?: number
  /** Also colours the face of an empty tile. */
  borderColor?: string
  /** Caption of an empty tile. */
  textIntro?: string
}

const deleteColor = '#FB5D55'
const CAPTION = '图片/视频'
const captions: Record<string, string> = { image: '图片', video: '视频' }

/** A tile that takes pictures and videos, and shows what it has. */
export function MediaUploadPicker(props: MediaUploadPickerProps) {
  const { width = 100, height = 100, borderRadius = 8, borderWidth = 1, borderColor = colors.line } = props
  const { source, mediaType, textIntro = CAPTION } = props
  const { progress, editMedia, editDelete, empty, showAdd, showDelete } = useUploadTile(props)
  const inner = { width: width - 2 * borderWidth, height: height - 2 * borderWidth, borderRadius }
  const caption = (textIntro === CAPTION && captions[mediaType ?? '']) || textIntro
  const Icon = mediaType === 'video' ? Film : Images
  const tint = borderColor === colors.line ? colors.hint : borderColor

  // The button stands beside the tile, not in it: a browser gives the touch of a finger to the innermost control near it.
  return (
    <View style={{ width, height, borderRadius, borderWidth, borderColor, overflow: 'hidden' }}>
      <Press
        guard={2000}
        activeOpacity={0.9}
        onPress={editMedia}
        accessibilityLabel={`${empty ? '添加' : '更换'}${caption}`}
        style={styles.tile}
      >
        {isVideo(source?.uri) && <VideoCover {...inner} address={source!.uri!} />}
        {!empty && !isVideo(source?.uri) && <NetImage {...inner} source={source} onErrorDefault />}
        {empty && showAdd && !progress && (
          <View style={styles.face}>
            <Icon size={Math.min(width, height) / 3} color={tint} strokeWidth={1.3} />
            {Boolean(caption) && <AppText style={[styles.caption, { color: tint }]}>{caption}</AppText>}
          </View>
        )}
        {progress && <UploadLayer {...progress} />}
      </Press>
      {!empty && showDelete && !progress && (
        <View style={styles.delete}>
          <MinusButton
            onPress={editDelete}
            backgroundColor={deleteColor}
            stroke={colors.onMain}
            width={12}
            height={12}
            padding={6}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { flex: 1 },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  caption: { fontSize: 10, lineHeight: 14 },
  delete: { position: 'absolute', top: 0, right: 0 },
})
