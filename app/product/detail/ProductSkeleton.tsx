import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { Bone, Skeleton } from '../../component/Skeleton'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'

/** Goods that are on their way, with the picture on which the user tapped. */
export function ProductSkeleton({ cover }: { cover?: string }) {
  const { width } = screenSize()
  return (
    <View style={styles.page}>
      {cover ? (
        <NetImage source={{ uri: cover }} width={width} height={width} thumbnailRatio={1.2} />
      ) : (
        <Skeleton>
          <Bone height={width} round={0} />
        </Skeleton>
      )}
      <Skeleton>
        <View style={styles.texts}>
          <Bone width="40%" height={w1(28)} />
          <Bone width="85%" height={w1(18)} />
          <Bone width="60%" />
          <Bone height={w1(45)} />
          <Bone height={w1(45)} />
        </View>
      </Skeleton>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  texts: { padding: w1(16), gap: w1(14) },
})
