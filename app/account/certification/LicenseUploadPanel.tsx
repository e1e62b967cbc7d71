import { StyleSheet, View } from 'react-native'
import { ImageSlot } from '../../component/media/ImageSlot'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'

interface Props {
  license: string
  onChange: (address: string) => void
}

/** The picture of a business licence. */
export function LicenseUploadPanel({ license, onChange }: Props) {
  return (
    <View style={styles.panel}>
      <ImageSlot address={license} label="上传营业执照" onChange={onChange} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    paddingTop: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
})
