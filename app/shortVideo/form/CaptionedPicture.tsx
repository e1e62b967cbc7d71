import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { darkColors } from '../look'

/** A square picture with a caption at its bottom. It is grey without an address. */
export function CaptionedPicture({ uri, size, caption }: { uri?: string; size: number; caption?: string }) {
  return (
    <View style={[styles.square, { width: size, height: size }]}>
      {uri && <NetImage source={{ uri }} width={size} height={size} />}
      {caption && <AppText style={styles.caption}>{caption}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  square: { borderRadius: radius.control, overflow: 'hidden', backgroundColor: darkColors.empty },
  caption: {
    ...type.note,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: w1(3),
    textAlign: 'center',
    color: darkColors.text,
    backgroundColor: colors.mask,
  },
})
