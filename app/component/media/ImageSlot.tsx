import PlusIcon from 'lucide-react-native/icons/circle-plus'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { MediaThumb } from './MediaThumb'
import { VideoTile } from './VideoTile'

interface Props {
  address: string
  /** Text of the empty slot. */
  label: string
  width?: number
  /** Folder of the object storage. */
  uploadPath?: string
  /** Called with the new address, or with "" when the picture was removed. */
  onChange: (address: string) => void
}

const HEIGHT = w1(156)

/** The upload tile for the picture of one document. */
export function ImageSlot({
  address,
  label,
  width = w1(343),
  uploadPath = 'merchant/enter',
  onChange,
}: Props) {
  if (address) {
    return (
      <View style={[styles.slot, { width }]}>
        <MediaThumb
          source={{ uri: address }}
          width={width}
          height={HEIGHT}
          borderWidth={0}
          borderRadius={radius.tag}
          resizeMode="contain"
          showDelete
          onSave={() => onChange('')}
          onSaves={() => onChange('')}
        />
      </View>
    )
  }
  return (
    <VideoTile
      mediaType="image"
      count={1}
      isCompress
      width={width}
      height={HEIGHT}
      borderColor={colors.hint}
      borderRadius={radius.tag}
      uploadPath={uploadPath}
      onSave={(_, uploaded) => onChange(uploaded ?? '')}
      caption={label}
      customUploadView={
        <View style={[styles.slot, styles.face, { width }]}>
          <PlusIcon size={w1(40)} color={colors.main} strokeWidth={1.2} />
          <AppText style={styles.label}>{label}</AppText>
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  slot: { height: HEIGHT, borderRadius: radius.tag, backgroundColor: colors.sunken },
  face: { alignItems: 'center', justifyContent: 'center', gap: w1(8) },
  label: { ...type.note, color: colors.main },
})
