import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { loadingColor } from '../states/LoadingStateView'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import type { UploadProgress } from './pickAndUpload'

/** The progress of an upload, over the tile that uploads. */
export function UploadLayer({ percent, index, total }: UploadProgress) {
  return (
    <View style={styles.layer} testID="uploading">
      <ActivityIndicator color={colors.onMain} size="small" />
      {total > 0 && (
        <>
          <AppText style={styles.text}>上传中...</AppText>
          <AppText style={styles.text}>{`${index}/${total}  ${percent}%`}</AppText>
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    backgroundColor: loadingColor,
  },
  text: { color: colors.onMain, fontSize: 12, lineHeight: 16 },
})
